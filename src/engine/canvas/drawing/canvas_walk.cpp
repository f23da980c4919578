/*
 * Narrows the inherited state for one object before its graphic and children are visited, so a
 * group or mask also affects the object that carries it.
 */
#include "engine/canvas/drawing/canvas_walk.h"

#include <algorithm>

namespace Engine {

namespace {

// Without overlap the size is 0, not negative: 0 to 10 and 20 to 30 give x 20 and width 0.
Rect Common(const Rect& a, const Rect& b)
{
    float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    return {x, y, std::max(std::min(a.Right(), b.Right()) - x, 0.0f), std::max(std::min(a.Top(), b.Top()) - y, 0.0f)};
}

}  // namespace

void CanvasState::Enter(const RectTransform& rect)
{
    if (auto* group = rect.group.Get(); group && group->IsEnabled()) {
        alpha *= group->Alpha();
        blocksTouches = blocksTouches && group->BlocksTouches();
    }
    if (auto* mask = rect.mask.Get(); mask && mask->IsEnabled()) {
        auto place = PlaceOf(rect);
        auto area = rect.Area();
        // A turned mask clips to the upright box around its four corners.
        Vector2 low(1e9f), high(-1e9f);
        for (float x : {area.x, area.Right()})
            for (float y : {area.y, area.Top()}) {
                Vector2 corner = place * Vector4(x, y, 0, 1);
                low = glm::min(low, corner), high = glm::max(high, corner);
            }
        visible = Common(visible, {low.x, low.y, high.x - low.x, high.y - low.y});
    }
}

}  // namespace Engine
