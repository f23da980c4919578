// Gives a bundle among the player's last rewards once more, after a video that the client has shown.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/rewards/rewards_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards {

class DoubleRewardsService {
public:
    explicit DoubleRewardsService(BackendRules& rules);

    // Answers with the sum of both times, for display.
    Backend::BackendResponse<BackendModel::DoubleRewards::DoubleRewardsResponse>
    HandleDoubleRewards(const BackendModel::DoubleRewards::DoubleRewardsParameters& parameters);

private:
    void ProvideAgain(UserDataResource& userData, const BackendModel::Rewards::AllRewardsData& given,
                      const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& doubled);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards
