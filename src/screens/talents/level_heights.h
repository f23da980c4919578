#pragma once
#include <map>
#include <span>

namespace Tarnwick::Pellaro::UI {

// How high each level of the player stands among the perks: beside the last one that it opens. Levels without perks are missing.
using LevelHeights = std::map<int, float>;

// `levels` are those of the perks, from the first one up.
LevelHeights FindLevelHeights(std::span<const int> levels, float spacing);
// A level that is missing stands where the one below it does, or the first one.
float HeightOf(const LevelHeights& heights, int level);

}  // namespace Tarnwick::Pellaro::UI
