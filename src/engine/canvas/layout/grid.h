// Places its children in cells of one size, row after row.
#pragma once
#include "engine/canvas/layout/layout_group.h"

namespace Engine {

class Grid final : public LayoutGroup {
public:
    Vector2 CellSize() const { return cellSize; }
    void SetColumns(int count);  // 0: as many as the width has room for
    // For lists too long to build: of so many cells, the children stand in those from `first` on.
    void SetShownCells(int first, int count);
    struct Range {
        int first = 0, end = 0;
        bool operator==(const Range&) const = default;
    };
    Range CellsBetween(float top, float bottom) const;  // those of whose rows something lies there, below the upper edge

    void MeasureChildren(Axis axis) override;
    void PlaceChildren(Axis axis) override;

private:
    int ColumnCount() const;
    int RowCount(int cells) const { return (cells + ColumnCount() - 1) / ColumnCount(); }

    Vector2 cellSize{100};
    Vector2 spacing{0};
    int columns = 0;
    bool reversed = false;  // the first row stands at the bottom
    bool centersLastRow = false;
    int firstCell_ = 0;
    int cellCount_ = 0;  // when it is above that of the children

public:
    FIELDS_OF(LayoutGroup, Grid, cellSize, spacing, columns, reversed, centersLastRow)
};

}  // namespace Engine
