// What the level-ups ask of the screens.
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

    bool HasFailed = false;  // the rules were not reached. PlayerFacade::ClaimRewardsForLevel asks them again
    bool IsClosed = false;   // nobody looks any more: what still comes is not held back
};

struct ILevelUpScreen {
    virtual ~ILevelUpScreen() = default;
    // Ends when the window closes. When nothing has failed and there are no rewards, the player has them already.
    virtual Engine::Task<> Show(int level, std::shared_ptr<RewardsProvider> rewards) = 0;
};

}  // namespace Tarnwick::Pellaro::Player
