// What rewards need from the screens that show them.
#pragma once
#include "data/records/rewards/all_rewards_data.h"
#include "engine/flows/task.h"
#include "meta/economy/rewards/reward_result.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Rewards {

// How a granted bundle is opened.
struct RewardsOpenStrategy {
    BackendModel::Rewards::AllRewardsData AllRewardsData;

    int CharacterPlainRewardsCount() const
    {
        auto isCharacter = [](auto& reward) { return BackendModel::Rewards::RewardIdExtensions::IsCharacterReward(reward.RewardId); };
        return static_cast<int>(std::ranges::count_if(AllRewardsData.PlainRewards, isCharacter));
    }
    bool ShowSummary() const { return AllRewardsData.LootBoxes.size() + CharacterPlainRewardsCount() > 1; }
};

struct IRewardScreens {
    virtual ~IRewardScreens() = default;
    // Shows the plain rewards, then the contents of each loot box, and unlocks their amounts. Completes when the player has seen all.
    virtual Engine::Task<> Show(std::vector<RewardResult> rewards, RewardsOpenStrategy strategy) = 0;
};

// A component on each template that shows a reward, whatever its size.
struct IRewardView {
    virtual ~IRewardView() = default;
    virtual void Setup(const RewardBase& reward) = 0;
};

}  // namespace Tarnwick::Pellaro::Rewards
