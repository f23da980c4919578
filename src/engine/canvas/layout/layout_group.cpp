/*
 * Gives layout groups their list of children and the means to place them one axis at a time.
 * Changes to the group only request a layout; the subclasses do the placing.
 */
#include "engine/canvas/layout/layout_group.h"

namespace Engine {

void LayoutGroup::OnAdded() { RectTransform::Of(GetObject()).arrangesItself = true; }

void LayoutGroup::SetAlignment(Alignment value)
{
    alignment = value;
    GetRect().LayoutChanged();
}

std::vector<RectTransform*> LayoutGroup::Children() const
{
    std::vector<RectTransform*> children;
    for (auto& child : GetObject().Children())
        if (auto* rect = child->GetTransform().Rect(); rect && child->IsActiveSelf() && !Engine::IgnoresLayout(*rect))
            children.push_back(rect);
    return children;
}

void LayoutGroup::SetChildAlong(RectTransform& child, Axis axis, float position, float size)
{
    int i = static_cast<int>(axis);
    auto anchorMin = child.AnchorMin(), anchorMax = child.AnchorMax();
    auto delta = child.SizeDelta(), place = child.AnchoredPosition();
    float pivot = child.Pivot()[i];
    // Both anchors lie on the left or upper edge, so the size delta is the size itself. The other
    // axis keeps its values.
    anchorMin[i] = anchorMax[i] = axis == Axis::Horizontal ? 0 : 1;
    delta[i] = size;
    // Upwards is positive: at position 10 with size 40 and pivot 0.5, x becomes 30 and y becomes
    // -30.
    place[i] = axis == Axis::Horizontal ? position + size * pivot : -position - size * (1 - pivot);
    child.SetAnchors(anchorMin, anchorMax);
    child.SetSizeDelta(delta);
    child.SetAnchoredPosition(place);
}

}  // namespace Engine
