/*
 * Computes rows and columns from an index that runs through the cells, then places the children at
 * equal steps. Measuring and placing use the larger of the child count and the count given to
 * SetShownCells, so a few children can stand for a part of a long list. CellsBetween tells which
 * part a visible range needs.
 */
#include "engine/canvas/layout/grid.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void Grid::SetColumns(int count)
{
    columns = count;
    GetRect().LayoutChanged();
}

void Grid::SetShownCells(int first, int count)
{
    firstCell_ = first;
    cellCount_ = count;
    GetRect().LayoutChanged();
}

// With cells 100 high, spacing 10, no padding and 3 columns, the range 215 to 400 gives cells 6 to
// 11: row 1 ends at 210 and is left out. `end` is exclusive and may exceed the number of cells.
Grid::Range Grid::CellsBetween(float top, float bottom) const
{
    float height = std::max(cellSize.y + spacing.y, 1.0f);
    auto rowsBefore = [&](float place) { return std::max(0, static_cast<int>(std::floor(place / height))); };
    return {rowsBefore(top - padding.top + spacing.y) * ColumnCount(), (rowsBefore(bottom - padding.top) + 1) * ColumnCount()};
}

int Grid::ColumnCount() const
{
    if (columns > 0) return columns;
    // The last column has no spacing after it, hence one more in the room. The small extra keeps
    // rounding errors from dropping a column that fits exactly.
    float room = OwnSize(Axis::Horizontal) - padding.Both(Axis::Horizontal) + spacing.x;
    return std::max(1, static_cast<int>((room + 0.01f) / std::max(cellSize.x + spacing.x, 1.0f)));
}

void Grid::MeasureChildren(Axis axis)
{
    int count = std::max(cellCount_, static_cast<int>(Children().size()));
    int i = static_cast<int>(axis);
    // Without fixed columns, it asks for the width of just one, since their number follows from a
    // width that isn't set yet.
    int cells = axis == Axis::Horizontal ? (columns > 0 ? std::min(columns, count) : 1) : RowCount(count);
    float size = padding.Both(axis) + static_cast<float>(cells) * (cellSize[i] + spacing[i]) - (cells > 0 ? spacing[i] : 0);
    SetWantedSizes(axis, {size, size, unset});
}

void Grid::PlaceChildren(Axis axis)
{
    auto children = Children();
    int columnCount = ColumnCount(), i = static_cast<int>(axis);
    int count = std::max(cellCount_, static_cast<int>(children.size()));
    int rowCount = RowCount(count);
    int widest = centersLastRow ? std::min(columnCount, count) : columnCount;  // an incomplete first row may still grow
    int cells = axis == Axis::Horizontal ? widest : rowCount;
    float used = static_cast<float>(cells) * (cellSize[i] + spacing[i]) - spacing[i];
    float start = padding.Before(axis) + (OwnSize(axis) - padding.Both(axis) - used) * AlignmentShare(axis);
    // 7 cells in 3 columns leave 1 in the last row; if centered, it moves by (3 - 1) / 2 = 1
    // column.
    int lastRow = count - (rowCount - 1) * columnCount;
    for (int index = firstCell_; auto* child : children) {
        int row = reversed ? rowCount - 1 - index / columnCount : index / columnCount;
        auto cell = static_cast<float>(axis == Axis::Horizontal ? index % columnCount : row);
        if (centersLastRow && axis == Axis::Horizontal && index / columnCount == rowCount - 1)
            cell += static_cast<float>(cells - lastRow) / 2;
        SetChildAlong(*child, axis, start + cell * (cellSize[i] + spacing[i]), cellSize[i]);
        ++index;
    }
}

}  // namespace Engine
