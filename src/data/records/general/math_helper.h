// Arithmetic on ticks and numbers that the rules and the client share. Ticks are subtracted as integers, then narrowed to a float.
#pragma once
#include <cmath>
#include <cstdint>
#include <limits>

namespace Tarnwick::BackendModel::MathHelper {

constexpr float Lerp(std::int64_t a, std::int64_t b, float t) { return static_cast<float>(b - a) * t + static_cast<float>(a); }

constexpr float InverseLerp(std::int64_t from, std::int64_t to, std::int64_t value)  // not finite if `from` equals `to`
{
    return static_cast<float>(value - from) / static_cast<float>(to - from);
}

constexpr float Clamp(float value, float min, float max) { return value < min ? min : value > max ? max : value; }
constexpr int Clamp(int value, int min, int max) { return value < min ? min : value > max ? max : value; }

constexpr int Add(int a, int b)  // clamps the sum to the range of int
{
    using Limits = std::numeric_limits<int>;
    auto sum = std::int64_t{a} + b;
    return sum > Limits::max() ? Limits::max() : sum < Limits::min() ? Limits::min() : static_cast<int>(sum);
}

inline int Floor(float value) { return static_cast<int>(std::floor(value)); }

}  // namespace Tarnwick::BackendModel::MathHelper
