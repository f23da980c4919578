/*
 * Turns the elapsed share of a movement into the share of its way, computing the accelerating form
 * of each family and mirroring it for the others.
 */
#include "engine/animation/easing.h"

#include <cmath>
#include <numbers>

namespace Engine {

namespace {
float Bounce(float t)  // falls and bounces to rest at 1
{
    struct Arc {
        float end, middle, floor;
    };
    // Time is stretched to 2.75: t = 0.5 becomes 1.375, falls in the second arc and gives 0.125² +
    // 0.75 = 0.765625.
    for (auto [end, middle, floor] : {Arc{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {2.75f, 2.625f, 0.984375f}})
        if (t * 2.75f <= end) return (t * 2.75f - middle) * (t * 2.75f - middle) + floor;
    return 1;
}

// The movement that accelerates; the others mirror it.
float In(int family, float t)
{
    constexpr float pi = std::numbers::pi_v<float>;
    switch (family) {
    case 0:
        return 1 - std::cos(t * pi / 2);
    case 1:
        return t * t;
    case 2:
        return t * t * t;
    case 3:
        return t * t * t * t;
    case 4:
        return std::pow(2.0f, 10 * t - 10);
    case 5:
        return t * t * (2.70158f * t - 1.70158f);
    case 6:
        return -std::pow(2.0f, 10 * t - 10) * std::sin((t * 10 - 10.75f) * 2 * pi / 3);
    default:
        return 1 - Bounce(1 - t);
    }
}
}  // namespace

float Ease(Easing easing, float share)
{
    // Makes the ends exact, as some families miss them: the power in case 4 is about 0.001 at 0.
    if (share <= 0) return 0;
    if (share >= 1) return 1;
    if (easing == Easing::Linear) return share;
    // Relies on the order of the enumerators: OutCubic is 8, so place 7, family 2, remainder 1.
    int place = static_cast<int>(easing) - 1;  // in threes: in, out, both
    int family = place / 3;
    switch (place % 3) {
    case 0:
        return In(family, share);
    case 1:
        return 1 - In(family, 1 - share);
    default:
        return share < 0.5f ? In(family, share * 2) / 2 : 1 - In(family, 2 - share * 2) / 2;
    }
}

}  // namespace Engine
