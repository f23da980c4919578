#pragma once
#include <map>
#include <span>

namespace Tarnwick::Pellaro::UI {

// The height of each player level in the column of perks: that of the last perk that it unlocks. Levels without perks are missing.
using LevelHeights = std::map<int, float>;

// `levels` are the levels of the perks, from the first perk up.
LevelHeights FindLevelHeights(std::span<const int> levels, float spacing);
// A missing level has the height of the next lower one or, without one, of the first.
float HeightOf(const LevelHeights& heights, int level);

}  // namespace Tarnwick::Pellaro::UI
