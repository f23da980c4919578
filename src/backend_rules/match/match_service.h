// What a finished match changes, and what extra time costs.
#pragma once
#include "backend_rules/match/match_extra_rewards_service.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/match/match_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Match {

class MatchService {
public:
    explicit MatchService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Match::HandleResultResponse>
    HandleResult(const BackendModel::Match::HandleResultParameters& parameters);
    Backend::BackendResponse<> StartExtraTime();

    // Gives the reward for the player's level, for matches that no tournament rewards. Adds what was given to `allRewards`.
    void ProvideRewards(UserDataResource& userData, BackendModel::MatchResult result,
                        const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& allRewards);

private:
    void CountMatch(UserDataResource& userData, BackendModel::MatchResult result) const;
    Backend::BackendResponse<> CreditLeague(UserDataResource& userData, BackendModel::MatchResult result,
                                            BackendModel::Match::HandleResultResponse& answer);

    BackendRules& rules_;
    MatchExtraRewardsService extraRewards_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
