/*
 * Maps levels to heights and looks them up.
 */
#include "screens/talents/level_heights.h"

namespace Tarnwick::Pellaro::UI {

LevelHeights FindLevelHeights(std::span<const int> levels, float spacing)
{
    LevelHeights heights;
    float height = 0;
    for (int level : levels) {
        // A repeated level overwrites its height: levels 1, 1, 3 at spacing 100 give 100 for 1 and
        // 200 for 3.
        heights[level] = height;
        height += spacing;
    }
    return heights;
}

float HeightOf(const LevelHeights& heights, int level)
{
    auto above = heights.upper_bound(level);
    if (above != heights.begin()) return std::prev(above)->second;
    return heights.empty() ? 0 : above->second;
}

}  // namespace Tarnwick::Pellaro::UI
