// The season that the player is in, its points and rewards.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/match/match_result.h"
#include "data/records/season_pass/season_pass_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::SeasonPass {

class SeasonPassService {
public:
    explicit SeasonPassService(BackendRules& rules);

    Backend::BackendResponse<> Refresh();
    Backend::BackendResponse<BackendModel::SeasonPass::SeasonPassCollectRewardResponse>
    CollectReward(const BackendModel::SeasonPass::SeasonPassCollectRewardParameters& parameters);
    Backend::BackendResponse<> SetAsPremiumUser();

    int GetPointsForResult(const UserDataResource& userData, BackendModel::MatchResult result) const;

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::SeasonPass
