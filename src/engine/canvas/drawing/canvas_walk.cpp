#include "engine/canvas/drawing/canvas_walk.h"

#include <algorithm>

namespace Engine {

namespace {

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
        Vector2 first = place * Vector4(area.Min(), 0, 1), second = place * Vector4(area.Right(), area.Top(), 0, 1);
        auto low = glm::min(first, second), high = glm::max(first, second);
        visible = Common(visible, {low.x, low.y, high.x - low.x, high.y - low.y});
    }
}

}  // namespace Engine
