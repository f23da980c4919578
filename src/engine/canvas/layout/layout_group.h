// Base of the components that place their children.
#pragma once
#include "engine/canvas/layout/layout_part.h"
#include "engine/canvas/rect_transform.h"
#include "engine/text/text_layout.h"

namespace Engine {

struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;
    float Before(Axis axis) const { return axis == Axis::Horizontal ? left : top; }
    float Both(Axis axis) const { return axis == Axis::Horizontal ? left + right : top + bottom; }
    FIELDS(Padding, left, right, top, bottom)
};

class LayoutGroup : public Component, public ILayoutPart {
public:
    void SetAlignment(Alignment value);

    RectTransform& GetRect() const { return *GetTransform().Rect(); }

    void OnAdded() override;
    void OnFieldsWritten() override { GetRect().LayoutChanged(); }
    void OnEnabled() override { GetRect().LayoutChanged(); }
    LayoutSizes WantedSizes(Axis axis) override { return wanted_[static_cast<int>(axis)]; }

protected:
    // The children to place, in their order: those that are themselves active and not excluded by a layout element.
    std::vector<RectTransform*> Children() const;
    void SetWantedSizes(Axis axis, LayoutSizes sizes) { wanted_[static_cast<int>(axis)] = sizes; }
    float OwnSize(Axis axis) const { return GetRect().Size()[static_cast<int>(axis)]; }
    float AlignmentShare(Axis axis) const { return axis == Axis::Horizontal ? HorizontalShare(alignment) : ShareFromTop(alignment); }
    // `position` is the distance of its left or upper edge from the group's.
    static void SetChildAlong(RectTransform& child, Axis axis, float position, float size);

    Padding padding;
    Alignment alignment = Alignment::UpperLeft;

private:
    LayoutSizes wanted_[2];

public:
    FIELDS(LayoutGroup, padding, alignment)
};

}  // namespace Engine
