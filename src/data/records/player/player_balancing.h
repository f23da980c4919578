// The balancing table of the player's levels.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::Player {

struct PlayerBalancingData : BalancingData {
    int Level = 0;
    int ExpToLevelUp = 0;
    std::vector<Rewards::RewardData> LevelUpRewards;
    FIELDS(PlayerBalancingData, Level, ExpToLevelUp, LevelUpRewards)
};

}  // namespace Tarnwick::BackendModel::Player
