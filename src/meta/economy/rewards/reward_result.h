// A reward that the player has but counters don't show yet: they rise when its presentation unlocks the amount.
#pragma once
#include "data/records/rewards/typed_rewards.h"
#include "toolkit/quantities/quantity.h"

#include <memory>

namespace Tarnwick::Pellaro::Rewards {

using BackendModel::Rewards::RewardBase;

struct RewardResult {
    std::shared_ptr<const RewardBase> Reward;
    std::string LockGuild;          // the name of the lock that holds the amount back
    IQuantity* Quantity = nullptr;  // null if nothing is held back

    void UnlockVisualQty(bool safe) const  // safe: it may already be unlocked
    {
        if (!Quantity) return;
        if (safe) Quantity->TryRemoveLock(LockGuild);
        else Quantity->RemoveLock(LockGuild);
    }
    void UnlockVisualQty(int parts) const
    {
        if (Quantity) Quantity->RemoveLock(LockGuild, parts);
    }
};

}  // namespace Tarnwick::Pellaro::Rewards
