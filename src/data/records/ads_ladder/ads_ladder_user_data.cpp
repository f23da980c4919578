#include "data/records/ads_ladder/ads_ladder_user_data.h"

#include "data/records/general/game_constants.h"

namespace Tarnwick::Backend::Shared::AdsLadder {

std::optional<AdsLadderUserData> AdsLadderUserData::CreateDiff(const AdsLadderUserData& previous) const
{
    auto isRefreshed = NextRefreshTicks != previous.NextRefreshTicks;
    if (!isRefreshed && LastClaimedIndex == previous.LastClaimedIndex) return std::nullopt;
    auto diff = *this;
    if (!isRefreshed) diff.NextRefreshTicks = Tarnwick::BackendModel::GameConstants::NotChangedTicks;
    return diff;
}

}  // namespace Tarnwick::Backend::Shared::AdsLadder
