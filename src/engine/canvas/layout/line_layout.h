// Places its children beside each other (Row) or below each other (Column).
//
// A child gets the size that a layout element, a text or a layout on it wants; without any, it keeps its current size.
#pragma once
#include "engine/canvas/layout/layout_group.h"

namespace Engine {

class LineLayout : public LayoutGroup {
public:
    void MeasureChildren(Axis axis) override;
    void PlaceChildren(Axis axis) override;

protected:
    explicit LineLayout(Axis along) : along_(along) {}

    float spacing = 0;
    bool stretches = false;  // children are as high as the row, or as wide as the column
    bool spreads = false;    // children share the remaining room
    bool reversed = false;   // the first child comes last

private:
    struct Wish {
        RectTransform* child;
        LayoutSizes sizes;
    };
    std::vector<Wish> Wishes(Axis axis) const;
    void PlaceAlong(const std::vector<Wish>& wishes) const;
    void PlaceAcross(const std::vector<Wish>& wishes, Axis axis) const;

    Axis along_;

public:
    FIELDS_OF(LayoutGroup, LineLayout, spacing, stretches, spreads, reversed)
};

struct Row final : LineLayout {
    Row() : LineLayout(Axis::Horizontal) {}
    FIELDS_OF(LineLayout, Row)
};
struct Column final : LineLayout {
    Column() : LineLayout(Axis::Vertical) {}
    FIELDS_OF(LineLayout, Column)
};

}  // namespace Engine
