/*
 * Pairs the screen of a level-up with the claim of its rewards. ShowLevelUp runs
 * ClaimRewardsForLevel beside the screen; the latter is also public, so that a failed claim can be
 * repeated with the same provider.
 */
#pragma once
#include "meta/economy/rewards/rewards_facade.h"
#include "meta/player/profile/level_up_screen.h"
#include "meta/player/profile/player_model.h"

namespace Tarnwick::Pellaro::Player {

// Claims the rewards of a level when its turn comes, and lets the counters rise once the player has seen them.
class PlayerLevelUpRewardService : public Engine::TaskOwner {
public:
    PlayerLevelUpRewardService(PlayerModel& model, Rewards::RewardsFacade& rewards, Backend::BackendFacade& backend, ILevelUpScreen& screen,
                               Rewards::Presentations& presentations)
        : model_(model),
          rewards_(rewards),
          backend_(backend),
          screen_(screen),
          presentations_(presentations)
    {
    }
    // The tasks use the members, so they are ended while these still exist.
    ~PlayerLevelUpRewardService() { EndTasks(); }

    Engine::Task<> ShowLevelUp();
    // The provider is passed by value: the coroutine shares its ownership, which keeps it alive
    // until the answer has been handled.
    Engine::Task<> ClaimRewardsForLevel(int level, std::shared_ptr<RewardsProvider> rewards, Backend::BackendCallLockUiType lockUiType);

private:
    bool IsToClaim(int level) const;
    Engine::Task<> Claim(int level, std::shared_ptr<RewardsProvider> rewards, Backend::BackendCallLockUiType lockUiType);
    static void Close(RewardsProvider& rewards);

    PlayerModel& model_;
    Rewards::RewardsFacade& rewards_;
    Backend::BackendFacade& backend_;
    ILevelUpScreen& screen_;
    Rewards::Presentations& presentations_;
};

}  // namespace Tarnwick::Pellaro::Player
