/*
 * Helpers for comparing, converting, mapping and rounding floats, and for drawing normally
 * distributed random numbers.
 */
#include "toolkit/math/floats.h"

#include "engine/values/random.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace Tarnwick::inline Utilities {

namespace {
constexpr float fullTurn = 2 * std::numbers::pi_v<float>;
}

bool Approximately(float a, float b)
{
    // Near zero the relative tolerance vanishes; this minimum keeps the strict comparison true for
    // two zeros.
    constexpr float least = 8 * std::numeric_limits<float>::denorm_min();
    return std::abs(b - a) < std::max(0.000001f * std::max(std::abs(a), std::abs(b)), least);
}

float ToRad(float degrees) { return degrees * 0.017453292f; }
float ToDeg(float radians) { return radians * 57.29578f; }
// Expects at least minus one full turn: -1 becomes about 5.28.
float RoundedToDegrees(float radians) { return std::fmod(radians + fullTurn, fullTurn); }

float ToFullRadian(float radians)
{
    float rest = std::fmod(radians, fullTurn);
    // The remainder has the sign of its dividend: -7 leaves about -0.72, which becomes 5.57.
    return rest < 0 ? rest + fullTurn : rest;
}
float ToFullDegree(float degrees) { return ToDeg(ToFullRadian(ToRad(degrees))); }

float Map(float value, float fromBottom, float toBottom, float fromTop, float toTop)
{
    if (value < fromBottom) return toBottom;
    if (value > fromTop) return toTop;
    // Only a value equal to both ends gets here, where the division would be 0 / 0. Otherwise 5 in
    // 0 to 10, mapped to 100 to 200, gives 150.
    if (fromTop == fromBottom) return toBottom;
    return toBottom + (value - fromBottom) / (fromTop - fromBottom) * (toTop - toBottom);
}

// In the default rounding mode halves go to the even neighbour: 2.5 gives 2, 3.5 gives 4.
int RoundToInt(float value) { return static_cast<int>(std::nearbyint(value)); }

std::string ToPercentText(float share) { return fmt::format("{}%", RoundToInt(share * 100)); }

float GetRandomGaussian(float least, float most, Engine::Random& random)
{
    float u, square;
    do {
        u = 2 * random.Value() - 1;
        float v = 2 * random.Value() - 1;
        // Points outside the unit circle are drawn again, and so is the centre, whose logarithm is
        // infinite.
        square = u * u + v * v;
    } while (square >= 1 || square == 0);
    float mean = (least + most) / 2;
    // The limits lie three deviations from the mean: 0 to 6 gives mean 3 and deviation 1. Rarer
    // results are clamped to the limits.
    float deviation = (most - mean) / 3;
    return std::clamp(mean + deviation * u * std::sqrt(-2 * std::log(square) / square), least, most);
}

}  // namespace Tarnwick::inline Utilities
