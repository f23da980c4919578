// What the level-ups ask of the screens.
#pragma once
#include "data/records/rewards/all_rewards_data.h"
#include "engine/flows/task.h"
#include "meta/economy/rewards/reward_result.h"

namespace Tarnwick::Pellaro::Player {

// Rewards that arrive while the screen is already open.
struct RewardsProvider {
    std::vector<Rewards::RewardResult> Rewards;
    std::vector<BackendModel::Rewards::LootBoxDisplayData> LootBoxDisplayData;
    bool RewardsReady = false;
    Engine::Guid RewardId;  // of the whole bundle
};

struct ILevelUpScreen {
    virtual ~ILevelUpScreen() = default;
    // Ends when the window closes. The rewards are claimed meanwhile, and outlast the wait.
    virtual Engine::Task<> Show(int level, RewardsProvider& rewards) = 0;
};

}  // namespace Tarnwick::Pellaro::Player
