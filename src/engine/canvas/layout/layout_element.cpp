#include "engine/canvas/layout/layout_element.h"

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

}  // namespace Engine
