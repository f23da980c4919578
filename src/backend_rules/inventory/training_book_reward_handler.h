// Turns random training books into books of one kind, or of two kinds if there are many.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/rewards/typed_rewards.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Inventory {

class TrainingBookRewardHandler {
public:
    explicit TrainingBookRewardHandler(BackendRules& rules) : rules_(rules) {}

    // Gives the books to the player and returns one entry for each kind. More than `splitAmount` are divided between two kinds.
    std::vector<BackendModel::Rewards::RewardData>
    HandleReward(UserDataResource& userData, const BackendModel::Rewards::TrainingBookRandomReward& reward, int splitAmount) const;
    std::vector<BackendModel::Rewards::RewardData> HandleReward(UserDataResource& userData,
                                                                const BackendModel::Rewards::TrainingBookRandomReward& reward) const;

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Inventory
