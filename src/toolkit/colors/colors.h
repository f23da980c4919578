// Brightness of colours, as the V of hue, saturation and value.
#pragma once
#include "engine/values/color.h"

namespace Tarnwick::inline Utilities {

float GetValue(Engine::Color color);
Engine::Color SetValue(Engine::Color color, float value);      // opaque; may be brighter than 1
Engine::Color SetIntensity(Engine::Color color, float stops);  // opaque; each stop doubles the light
Engine::Color GetSaturatedRandom();

}  // namespace Tarnwick::inline Utilities
