// Turns a RewardData into the typed reward that it stands for.
#pragma once
#include "data/records/rewards/typed_rewards.h"

#include <memory>

namespace Tarnwick::BackendModel::Rewards {

class RewardsFactoryService {
public:
    std::unique_ptr<RewardBase> GetReward(const RewardData& rewardData) const;  // null for an unknown kind
};

}  // namespace Tarnwick::BackendModel::Rewards
