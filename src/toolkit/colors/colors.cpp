/*
 * Scales colors to a wanted brightness and draws random vivid ones; every color returned here is
 * opaque.
 */
#include "toolkit/colors/colors.h"

#include "engine/values/random.h"

#include <algorithm>
#include <cmath>

namespace Tarnwick::inline Utilities {

using Engine::Color;

namespace {
Color Scaled(Color color, float by) { return {color.r * by, color.g * by, color.b * by, 1}; }

Color FromHsv(float hue, float saturation, float value)
{
    auto part = [=](float offset) {
        float place = std::fmod(offset + hue * 6, 6.0f);
        // For hue 0, place is 5, 3 and 1 for red, green and blue: red gets the full value, the
        // others value * (1 - saturation).
        return value * (1 - saturation * std::clamp(std::min(place, 4 - place), 0.0f, 1.0f));
    };
    return {part(5), part(3), part(1), 1};
}
}  // namespace

float GetValue(Color color) { return std::max({color.r, color.g, color.b}); }

Color SetValue(Color color, float value)
{
    float before = GetValue(color);
    // Raising (0.2, 0.4, 0.1) to 0.8 doubles each part. Black has no hue to scale and becomes a
    // grey, which also avoids dividing by zero.
    return before > 0 ? Scaled(color, value / before) : Color{value, value, value, 1};
}

Color SetIntensity(Color color, float stops) { return Scaled(color, std::exp2(stops)); }

Color GetSaturatedRandom()
{
    auto& random = Engine::Random::Current();
    float hue = random.Value();
    float saturation = random.Between(0.8f, 1);
    return FromHsv(hue, saturation, random.Between(0.8f, 1));
}

}  // namespace Tarnwick::inline Utilities
