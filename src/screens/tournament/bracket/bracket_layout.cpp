/*
 * Computes where the boxes and connectors of a knockout tree go. DefineTree centres the first
 * column around 0, and PlaceNext derives each later column from the one before, so they have to be
 * placed from left to right. Only then is the vertical shift chosen, and visibility is judged with
 * that shift included.
 */
#include "screens/tournament/bracket/bracket_layout.h"

namespace Tarnwick::Pellaro::UI {

using Engine::Vector2;
using Column = std::vector<TournamentTreeElementData>;

namespace {
// Match i follows from matches 2i and 2i + 1, so the column before needs two entries for each one
// here; at throws if they are missing. Feeders at 100 and -100 give a middle of 0 and a connector
// 200 high.
void PlaceNext(Column& column, const Column& before, float width, float gap)
{
    for (std::size_t i = 0; i < column.size(); ++i) {
        auto upper = before.at(2 * i).AnchoredPosition, lower = before.at(2 * i + 1).AnchoredPosition;
        float right = upper.x + width, middle = (upper.y + lower.y) / 2;
        column[i].AnchoredPosition = {right + gap, middle};
        column[i].HasConnector = true;
        column[i].ConnectorPosition = {right, middle};
        column[i].ConnectorSize = {gap, upper.y - lower.y};
    }
}
}  // namespace

float TournamentTreeLayout::DefineTree(TournamentTreeColumns& columns, int playerMatchIndex, Vector2 elementSize, float height) const
{
    if (columns.empty() || columns.front().empty()) return 0;
    auto& first = columns.front();
    // Four matches 160 high with a spacing of 40 give a step of 200 and a top of 300, so they lie
    // at 300, 100, -100 and -300.
    float step = elementSize.y + _ySpacing, top = step * static_cast<float>(first.size() - 1) / 2;
    for (std::size_t i = 0; i < first.size(); ++i) first[i].AnchoredPosition = {_xOffset, top - step * static_cast<float>(i)};
    for (std::size_t i = 1; i < columns.size(); ++i) PlaceNext(columns[i], columns[i - 1], elementSize.x, _xSpacing);

    float half = height / 2, offset = 0;
    bool fits = top < half - elementSize.y;
    if (!fits && playerMatchIndex >= 0) {
        // With half 500, top 700 and both offsets 200, the shift stays between -400 and 400: the
        // top match wants -700 and gets -400. For tall boxes and a tree that barely overflows,
        // highest can exceed lowest, which std::clamp does not allow.
        float highest = half - top - _topOffset, lowest = top - half + _bottomOffset;
        float wanted = -first.at(static_cast<std::size_t>(playerMatchIndex)).AnchoredPosition.y;
        offset = wanted < highest ? highest : std::min(wanted, lowest);
    }
    for (auto& column : columns)
        for (auto& element : column) element.IsVisible = std::abs(element.AnchoredPosition.y + offset) < half + _visibilityMargin;
    return offset;
}

}  // namespace Tarnwick::Pellaro::UI
