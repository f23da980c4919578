// Brightness of colors: the V in hue, saturation and value.
#pragma once
#include "engine/animation/curve.h"

namespace Tarnwick::inline Utilities {

float GetValue(Engine::Color color);
Engine::Color SetValue(Engine::Color color, float value);      // opaque; may be brighter than 1
Engine::Color SetIntensity(Engine::Color color, float stops);  // opaque; each stop doubles the light
Engine::Color GetSaturatedRandom();

struct GradientHelper {
    static Engine::Gradient CreateSingleColor(Engine::Color color) { return {{{0, color}}, {{0, color.a}}}; }
};

}  // namespace Tarnwick::inline Utilities
