#pragma once
#include <glm/geometric.hpp>

#include <algorithm>

namespace Tarnwick::inline Utilities {
namespace Math {

// Returns the next value of a smooth approach to the target, which takes about `smoothTime` seconds. Works for numbers and vectors, and
// never overshoots. The caller keeps the velocity between calls, beginning with 0.
template <class Value> Value SmoothDamp(Value current, Value target, Value& velocity, float smoothTime, float seconds)
{
    float omega = 2 / std::max(smoothTime, 0.0001f), x = omega * seconds;
    float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    auto offset = current - target;
    auto change = (velocity + omega * offset) * seconds;
    velocity = (velocity - omega * change) * decay;
    auto next = target + (offset + change) * decay;
    if (glm::dot(target - current, next - target) <= 0) return next;
    velocity = Value(0);
    return target;
}

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
