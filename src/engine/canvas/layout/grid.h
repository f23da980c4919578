// Places its children in cells of one size, row after row.
#pragma once
#include "engine/canvas/layout/layout_group.h"

namespace Engine {

class Grid final : public LayoutGroup {
public:
    Vector2 CellSize() const { return cellSize; }
    Vector2 Spacing() const { return spacing; }
    void SetCells(Vector2 size, Vector2 distance);
    void SetColumns(int count);  // 0: as many as the width has room for
    void SetCentersLastRow(bool value);

    void MeasureChildren(Axis axis) override;
    void PlaceChildren(Axis axis) override;

private:
    int ColumnCount() const;
    int RowCount(int children) const { return (children + ColumnCount() - 1) / ColumnCount(); }

    Vector2 cellSize{100};
    Vector2 spacing{0};
    int columns = 0;
    bool reversed = false;  // the first row stands at the bottom
    bool centersLastRow = false;

public:
    FIELDS_OF(LayoutGroup, Grid, cellSize, spacing, columns, reversed, centersLastRow)
};

}  // namespace Engine
