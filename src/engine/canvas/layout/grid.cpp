#include "engine/canvas/layout/grid.h"

#include <algorithm>

namespace Engine {

void Grid::SetCells(Vector2 size, Vector2 distance)
{
    cellSize = size;
    spacing = distance;
    GetRect().LayoutChanged();
}

void Grid::SetColumns(int count)
{
    columns = count;
    GetRect().LayoutChanged();
}

void Grid::SetCentersLastRow(bool value)
{
    centersLastRow = value;
    GetRect().LayoutChanged();
}

int Grid::ColumnCount() const
{
    if (columns > 0) return columns;
    float room = OwnSize(Axis::Horizontal) - padding.Both(Axis::Horizontal) + spacing.x;
    return std::max(1, static_cast<int>((room + 0.01f) / std::max(cellSize.x + spacing.x, 1.0f)));
}

void Grid::MeasureChildren(Axis axis)
{
    auto count = static_cast<int>(Children().size());
    int i = static_cast<int>(axis);
    int cells = axis == Axis::Horizontal ? (columns > 0 ? std::min(columns, count) : 1) : RowCount(count);
    float size = padding.Both(axis) + static_cast<float>(cells) * (cellSize[i] + spacing[i]) - (cells > 0 ? spacing[i] : 0);
    SetWantedSizes(axis, {size, size, unset});
}

void Grid::PlaceChildren(Axis axis)
{
    auto children = Children();
    int columnCount = ColumnCount(), i = static_cast<int>(axis);
    int rowCount = RowCount(static_cast<int>(children.size()));
    int widest = centersLastRow ? std::min(columnCount, static_cast<int>(children.size())) : columnCount;  // a first row may still grow
    int cells = axis == Axis::Horizontal ? widest : rowCount;
    float used = static_cast<float>(cells) * (cellSize[i] + spacing[i]) - spacing[i];
    float start = padding.Before(axis) + (OwnSize(axis) - padding.Both(axis) - used) * AlignmentShare(axis);
    int lastRow = static_cast<int>(children.size()) - (rowCount - 1) * columnCount;
    for (int index = 0; auto* child : children) {
        int row = reversed ? rowCount - 1 - index / columnCount : index / columnCount;
        auto cell = static_cast<float>(axis == Axis::Horizontal ? index % columnCount : row);
        if (centersLastRow && axis == Axis::Horizontal && index / columnCount == rowCount - 1)
            cell += static_cast<float>(cells - lastRow) / 2;
        SetChildAlong(*child, axis, start + cell * (cellSize[i] + spacing[i]), cellSize[i]);
        ++index;
    }
}

}  // namespace Engine
