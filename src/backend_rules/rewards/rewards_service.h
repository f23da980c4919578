// Gives the player what a reward stands for, and lists it in a bundle for display. All rules grant rewards through this.
#pragma once
#include "backend_rules/inventory/training_book_reward_handler.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/rewards/rewards_messages.h"
#include "data/records/rewards/typed_rewards.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Rewards {

class RewardsService {
public:
    explicit RewardsService(BackendRules& rules);

    // These add what was given to `allRewards`. With `addToRewardsInUserData`, the bundle is also kept among the player's last ones. A
    // reward that the rules cannot give is logged and left out.
    void ProvideRewards(UserDataResource& userData, const std::vector<BackendModel::Rewards::RewardData>& rewards,
                        const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& allRewards, bool addToRewardsInUserData);
    void ProvideReward(UserDataResource& userData, const BackendModel::Rewards::RewardData& reward,
                       const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& allRewards, bool addToRewardsInUserData);
    void ProvideReward(UserDataResource& userData, const BackendModel::Rewards::RewardBase* reward,
                       BackendModel::Rewards::AllRewardsData& allRewards);

private:
    Backend::BackendResponse<BackendModel::Rewards::AllRewardsData>
    Debug_ProvideRewards(const BackendModel::Rewards::Debug_ProvideRewardsParameters& parameters);

    BackendRules& rules_;
    Inventory::TrainingBookRewardHandler trainingBooks_{rules_};
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Rewards
