// Gives one of the player's last bundles of rewards once more, after the client has shown a video.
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

    // Returns the original and the new rewards together, for display.
    Backend::BackendResponse<BackendModel::DoubleRewards::DoubleRewardsResponse>
    HandleDoubleRewards(const BackendModel::DoubleRewards::DoubleRewardsParameters& parameters);

private:
    void ProvideAgain(UserDataResource& userData, const BackendModel::Rewards::AllRewardsData& given,
                      const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& doubled);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards
