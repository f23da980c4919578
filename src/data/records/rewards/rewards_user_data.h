// The rewards that the player received last.
#pragma once
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::Rewards {

struct RewardsUserData {
    std::vector<std::shared_ptr<AllRewardsData>> LastRewards;  // at most five, oldest first
    FIELDS(RewardsUserData, LastRewards)
};

namespace RewardsHelper {
// A bundle that is already listed keeps its place.
void AddToRewardsList(RewardsUserData& rewardsData, std::shared_ptr<AllRewardsData> newReward);
}  // namespace RewardsHelper

}  // namespace Tarnwick::BackendModel::Rewards
