#include "data/records/season_pass/season_pass_user_data.h"

#include "data/records/season_pass/season_pass_balancing.h"

#include <algorithm>

namespace Tarnwick::BackendModel::SeasonPass {

SeasonPassUserData::SeasonPassUserData(const SeasonPassBalancingData& season, Engine::Ticks startTicks, Engine::Ticks joinTicks)
    : CurrentSeasonId(season.SeasonId),
      SeasonStartTicks(startTicks),
      JoinTicks(joinTicks)
{
}

std::optional<SeasonPassUserData> SeasonPassUserData::CreateDiff(const SeasonPassUserData& previous) const
{
    if (*this == previous) return std::nullopt;
    SeasonPassUserData diff;
    if (CurrentSeasonId != previous.CurrentSeasonId) diff.CurrentSeasonId = CurrentSeasonId;
    diff.SeasonStartTicks = SeasonStartTicks == previous.SeasonStartTicks ? NoChange : SeasonStartTicks;
    diff.JoinTicks = JoinTicks == previous.JoinTicks ? NoChange : JoinTicks;
    auto& known = previous.CollectedRewardsIndexes;
    std::ranges::copy_if(CollectedRewardsIndexes, std::back_inserter(diff.CollectedRewardsIndexes),
                         [&](int index) { return std::ranges::find(known, index) == known.end(); });
    diff.IsPremiumUser = IsPremiumUser;
    return diff;
}

}  // namespace Tarnwick::BackendModel::SeasonPass
