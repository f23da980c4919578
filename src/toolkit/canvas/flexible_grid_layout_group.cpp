/*
 * Breaks the children into rows and places them one axis at a time. Rows is computed anew for each
 * pass and depends on the group's own width through Room, so that width must be settled before the
 * height is measured. HeightOf serves both the measuring and the vertical alignment, which keeps
 * the two in agreement.
 */
#include "toolkit/canvas/flexible_grid_layout_group.h"

#include <algorithm>

namespace Tarnwick::inline Ui {

using Engine::Axis;

namespace {
float PreferredSize(const Engine::RectTransform& child, Axis axis)
{
    auto wanted = Engine::WantedSizes(child, axis);
    // A negative preferred size means that none is set, and the child keeps its present size.
    return wanted.preferred < 0 ? child.Size()[static_cast<int>(axis)] : std::max(wanted.preferred, wanted.minimum);
}
}  // namespace

std::vector<FlexibleGridLayoutGroup::Row> FlexibleGridLayoutGroup::Rows() const
{
    bool fromBottom = AlignmentShare(Axis::Vertical) == 1;
    auto children = Children();
    // Filling backwards leaves the short row at the top. Children a to e, two to a row, give ed,
    // cb, a; the reversals below turn this into a, bc, de.
    if (fromBottom) std::ranges::reverse(children);
    std::vector<Row> rows;
    for (auto* child : children) {
        Cell cell{child, std::min(PreferredSize(*child, Axis::Horizontal), Room()), PreferredSize(*child, Axis::Vertical),
                  Engine::WantedSizes(*child, Axis::Horizontal).flexible > 0};
        // With room for 100 and a spacing of 10, widths 40 and 40 make 90, and a third of 30 would
        // make 130, so it opens a new row. Cells are cut to Room above, so one alone does not
        // exceed it.
        if (rows.empty() || rows.back().width + SpacingX + cell.width > Room()) rows.emplace_back();
        auto& row = rows.back();
        row.width += cell.width + (row.cells.empty() ? 0 : SpacingX);
        row.height = std::max(row.height, cell.height);
        row.cells.push_back(cell);
    }
    if (fromBottom) {
        std::ranges::reverse(rows);
        for (auto& row : rows) std::ranges::reverse(row.cells);
    }
    return rows;
}

float FlexibleGridLayoutGroup::HeightOf(const std::vector<Row>& rows) const
{
    float height = padding.Both(Axis::Vertical);
    for (auto& row : rows) height += row.height + (&row == &rows.front() ? 0 : SpacingY);
    return height;
}

void FlexibleGridLayoutGroup::MeasureChildren(Axis axis)
{
    if (axis == Axis::Vertical) {
        float height = HeightOf(Rows());
        return SetWantedSizes(axis, {height, height, Engine::unset});
    }
    float widest = 0;
    // Rows can shrink to a single child, so the widest minimum is enough.
    for (auto* child : Children()) widest = std::max(widest, Engine::WantedSizes(*child, axis).minimum);
    SetWantedSizes(axis, {widest + padding.Both(axis), Engine::unset, Engine::unset});
}

void FlexibleGridLayoutGroup::PlaceChildren(Axis axis)
{
    auto rows = Rows();
    float top = padding.top + (OwnSize(Axis::Vertical) - HeightOf(rows)) * AlignmentShare(Axis::Vertical);
    for (auto& row : rows) {
        if (axis == Axis::Horizontal) PlaceInColumns(row);
        else PlaceInHeight(row, top);
        top += row.height + SpacingY;
    }
}

void FlexibleGridLayoutGroup::PlaceInColumns(const Row& row) const
{
    float rest = Room() - row.width, x = padding.left, extra = 0;
    auto growing = std::ranges::count_if(row.cells, &Cell::grows);
    // Space left over either shifts the row or widens its growing cells, not both: 30 left and two
    // growing cells give 15 each. If none grows, the row starts at the left padding.
    if (!ChildForceExpandWidth) x += rest * AlignmentShare(Axis::Horizontal);
    else if (growing > 0) extra = rest / static_cast<float>(growing);
    for (auto& cell : row.cells) {
        float width = cell.width + (cell.grows ? extra : 0);
        SetChildAlong(*cell.child, Axis::Horizontal, x, width);
        x += width + SpacingX;
    }
}

void FlexibleGridLayoutGroup::PlaceInHeight(const Row& row, float top) const
{
    for (auto& cell : row.cells) {
        float height = ChildForceExpandHeight ? row.height : cell.height;
        SetChildAlong(*cell.child, Axis::Vertical, top + (row.height - height) * AlignmentShare(Axis::Vertical), height);
    }
}

}  // namespace Tarnwick::inline Ui
