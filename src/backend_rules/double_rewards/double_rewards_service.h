// Gives a bundle among the player's last rewards once more.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "data/records/rewards/rewards_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards {

class DoubleRewardsService {
public:
    explicit DoubleRewardsService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::DoubleRewards::DoubleRewardsResponse>
    HandleDoubleRewards(const BackendModel::DoubleRewards::DoubleRewardsParameters& parameters);

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards
