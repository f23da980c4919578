/*
 * Compares the player's record with an earlier one and returns only what a receiver needs: the
 * plain fields in full, but of the pending levels just those that were added.
 */
#include "data/records/player/player_user_data.h"

#include <algorithm>

namespace Tarnwick::BackendModel::Player {

std::optional<PlayerUserData> PlayerUserData::CreateDiff(const PlayerUserData& previous) const
{
    std::vector<int> newLevels;
    auto contains = [](const std::vector<int>& levels, int level) { return std::ranges::find(levels, level) != levels.end(); };
    auto known = previous.PendingLevelsToReward.value_or(std::vector<int>{});
    // With 2, 3 before and 3, 4, 4 now, only a single 4 is reported. That level 2 has gone is not
    // reported at all.
    for (int level : PendingLevelsToReward.value_or(std::vector<int>{}))
        if (!contains(known, level) && !contains(newLevels, level)) newLevels.push_back(level);

    auto isSame = Level == previous.Level && Nick == previous.Nick && IconIndex == previous.IconIndex && LoginTicks == previous.LoginTicks;
    if (isSame && newLevels.empty()) return std::nullopt;

    // The levels are set to absent explicitly, because their default is an empty list.
    PlayerUserData diff{
        .Level = Level, .PendingLevelsToReward = std::nullopt, .Nick = Nick, .IconIndex = IconIndex, .LoginTicks = LoginTicks};
    if (!newLevels.empty()) diff.PendingLevelsToReward = std::move(newLevels);
    return diff;
}

}  // namespace Tarnwick::BackendModel::Player
