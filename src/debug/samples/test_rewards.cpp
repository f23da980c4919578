/*
 * Shows one reward in each RewardForm and remembers the views until they go back to the pools.
 */
#include "debug/samples/test_rewards.h"

namespace Tarnwick::Pellaro {

void Debug_TestRewards::Refresh()
{
    ClearCreated();
    for (auto& form : EnumeratorsOf(RewardForm{}))
        if (auto* view = ShowReward(*rewards_, _rewardData, static_cast<RewardForm>(form.number), *GetObject().FindChild(form.name)))
            created_.emplace_back(*view);
}

void Debug_TestRewards::ClearCreated()
{
    // The list is emptied before the first release; handles of views destroyed meanwhile test
    // false.
    for (auto& view : std::exchange(created_, {}))
        if (view) pools_->ReleaseObject(*view);
}

}  // namespace Tarnwick::Pellaro
