// The ladder of rewards for watched videos: one step after another, until it starts again.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/ads_ladder/ads_ladder_messages.h"
#include "data/records/general/backend_response.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::AdsLadder {

class AdsLadderService {
public:
    explicit AdsLadderService(BackendRules& rules);

    Backend::BackendResponse<Backend::Shared::AdsLadder::AdsLadderRefreshResponse> Refresh();
    Backend::BackendResponse<Backend::Shared::AdsLadder::AdsLadderClaimResponse>
    Claim(const Backend::Shared::AdsLadder::AdsLadderClaimParameters& parameters);  // after the client has shown the video

private:
    void RefreshIfNeeded(UserDataResource& userData);
    Backend::BackendResponse<> ClaimReward(UserDataResource& userData, int index,
                                           const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& rewards);
    const std::vector<BackendModel::Rewards::RewardData>& GetRewards(const UserDataResource& userData) const;

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::AdsLadder
