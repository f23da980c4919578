#pragma once
#include "engine/canvas/layout/layout_group.h"

namespace Tarnwick::inline Ui {

// Places children of different widths side by side and starts a new row when one is full, like words in a text. With a bottom alignment,
// the rows fill up from the bottom.
class FlexibleGridLayoutGroup : public Engine::LayoutGroup {
public:
    void MeasureChildren(Engine::Axis axis) override;
    void PlaceChildren(Engine::Axis axis) override;

private:
    struct Cell {
        Engine::RectTransform* child;
        float width, height;
        bool grows;
    };
    struct Row {
        std::vector<Cell> cells;
        float width = 0, height = 0;
    };
    std::vector<Row> Rows() const;  // from the top
    float HeightOf(const std::vector<Row>& rows) const;
    void PlaceInColumns(const Row& row) const;
    void PlaceInHeight(const Row& row, float top) const;
    float Room() const { return OwnSize(Engine::Axis::Horizontal) - padding.Both(Engine::Axis::Horizontal); }

    bool ChildForceExpandWidth = false;   // children that want to grow share the space left in their row
    bool ChildForceExpandHeight = false;  // all are as high as their row
    float SpacingX = 0;
    float SpacingY = 0;

public:
    FIELDS_OF(LayoutGroup, FlexibleGridLayoutGroup, ChildForceExpandWidth, ChildForceExpandHeight, SpacingX, SpacingY)
};

}  // namespace Tarnwick::inline Ui
