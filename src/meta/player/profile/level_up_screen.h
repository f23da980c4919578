// What level-ups need from the screens.
#pragma once
#include "data/records/rewards/all_rewards_data.h"
#include "engine/flows/task.h"
#include "meta/economy/rewards/reward_result.h"

namespace Tarnwick::Pellaro::Player {

// The rewards of a level, which arrive while its screen is already open.
struct RewardsProvider {
    std::vector<Rewards::RewardResult> Rewards;
    std::vector<BackendModel::Rewards::LootBoxDisplayData> LootBoxDisplayData;
    bool RewardsReady = false;
    Engine::Guid RewardId;  // of the whole bundle

    bool HasFailed = false;  // the backend was not reached: call PlayerFacade::ClaimRewardsForLevel to try again
    bool IsClosed = false;   // the screen is gone: rewards that arrive now are not held back
};

struct ILevelUpScreen {
    virtual ~ILevelUpScreen() = default;
    // Completes when the window closes. If there are no rewards although nothing has failed, the player already has them.
    virtual Engine::Task<> Show(int level, std::shared_ptr<RewardsProvider> rewards) = 0;
};

}  // namespace Tarnwick::Pellaro::Player
