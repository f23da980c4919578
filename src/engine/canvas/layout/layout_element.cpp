#include "engine/canvas/layout/layout_element.h"

#include <algorithm>

namespace Engine {

void LayoutElement::SetIgnoresLayout(bool ignores)
{
    ignoreLayout = ignores;
    GetTransform().Rect()->LayoutChanged();
}

void LayoutElement::SetPreferred(Axis axis, float size)
{
    (axis == Axis::Horizontal ? preferredWidth : preferredHeight) = size;
    GetTransform().Rect()->LayoutChanged();
}

void SizeFitter::Fit(Axis axis)
{
    if (!(axis == Axis::Horizontal ? width : height)) return;
    auto& rect = *GetTransform().Rect();
    if (auto wanted = Engine::WantedSizes(rect, axis); wanted.preferred >= 0) rect.SetSize(axis, wanted.preferred);
}

void ScaleFitter::Fit(Axis axis)
{
    if (axis == Axis::Horizontal) return;  // by then, both sizes are known
    auto& rect = *GetTransform().Rect();
    float width = Engine::WantedSizes(rect, Axis::Horizontal).preferred, height = Engine::WantedSizes(rect, Axis::Vertical).preferred;
    float scale = std::min({largest, room.x / std::max(width, 1.0f), room.y / std::max(height, 1.0f)});
    GetTransform().SetLocalScale({scale, scale, 1});
}

}  // namespace Engine
