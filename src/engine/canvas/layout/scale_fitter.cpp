#include "engine/canvas/layout/scale_fitter.h"

#include <algorithm>

namespace Engine {

void ScaleFitter::Fit(Axis axis)
{
    if (axis == Axis::Horizontal) return;  // both sizes are known only in the vertical pass
    auto& rect = *GetTransform().Rect();
    float width = Engine::WantedSizes(rect, Axis::Horizontal).preferred, height = Engine::WantedSizes(rect, Axis::Vertical).preferred;
    float scale = std::min({largest, room.x / std::max(width, 1.0f), room.y / std::max(height, 1.0f)});
    GetTransform().SetLocalScale({scale, scale, 1});
}

}  // namespace Engine
