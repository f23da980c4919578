// Places its children in cells of equal size, row by row.
#pragma once
#include "engine/canvas/layout/layout_group.h"

namespace Engine {

class Grid final : public LayoutGroup {
public:
    Vector2 CellSize() const { return cellSize; }
    void SetColumns(int count);  // 0: as many as fit into the width
    // For lists too long to build: the grid has `count` cells, and the children take those from `first` on.
    void SetShownCells(int first, int count);
    struct Range {
        int first = 0, end = 0;
        bool operator==(const Range&) const = default;
    };
    Range CellsBetween(float top, float bottom) const;  // those whose rows overlap this range, measured down from the upper edge

    void MeasureChildren(Axis axis) override;
    void PlaceChildren(Axis axis) override;

private:
    int ColumnCount() const;
    int RowCount(int cells) const { return (cells + ColumnCount() - 1) / ColumnCount(); }

    Vector2 cellSize{100};
    Vector2 spacing{0};
    int columns = 0;
    bool reversed = false;  // the first row is at the bottom
    bool centersLastRow = false;
    int firstCell_ = 0;
    int cellCount_ = 0;  // used if it is larger than the number of children

public:
    FIELDS_OF(LayoutGroup, Grid, cellSize, spacing, columns, reversed, centersLastRow)
};

}  // namespace Engine
