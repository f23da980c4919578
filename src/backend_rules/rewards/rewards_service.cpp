#include "backend_rules/rewards/rewards_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Rewards {

RewardsService::RewardsService(BackendRules& rules) : rules_(rules) {}
void RewardsService::ProvideRewards(UserDataResource&, const std::vector<BackendModel::Rewards::RewardData>&,
                                    const std::shared_ptr<BackendModel::Rewards::AllRewardsData>&, bool)
{
    throw std::logic_error("the rewards rules are not written yet");
}
void RewardsService::ProvideReward(UserDataResource&, const BackendModel::Rewards::RewardData&,
                                   const std::shared_ptr<BackendModel::Rewards::AllRewardsData>&, bool)
{
    throw std::logic_error("the rewards rules are not written yet");
}
void RewardsService::ProvideReward(UserDataResource&, const BackendModel::Rewards::RewardBase&, BackendModel::Rewards::AllRewardsData&)
{
    throw std::logic_error("the rewards rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Rewards
