/*
 * Merges the ratios of screen to reference along both axes into one scale.
 */
#include "engine/canvas/canvas_scaler.h"

#include <algorithm>
#include <cmath>

namespace Engine {

float CanvasScaler::ScaleFor(Vector2 screen)
{
    auto scale = screen / referenceResolution;
    switch (screenMatch) {
    case ScreenMatch::Expand:
        return std::min(scale.x, scale.y);
    case ScreenMatch::Shrink:
        return std::max(scale.x, scale.y);
    default:
        // A weighted geometric mean: ratios of 2 and 0.5 with a match of 0.5 give 1.
        return std::pow(scale.x, 1 - match) * std::pow(scale.y, match);
    }
}

}  // namespace Engine
