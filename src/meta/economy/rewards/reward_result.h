// A reward that the player has, though the counters do not show it yet: they rise when its presentation lets go of the amount.
#pragma once
#include "data/records/rewards/typed_rewards.h"
#include "toolkit/quantities/quantity.h"

#include <memory>

namespace Tarnwick::Pellaro::Rewards {

using BackendModel::Rewards::RewardBase;

struct RewardResult {
    std::shared_ptr<const RewardBase> Reward;
    std::string LockGuild;          // the name under which the amount is held
    IQuantity* Quantity = nullptr;  // none when nothing is held

    void UnlockVisualQty(bool safe) const  // safe: it may have been let go before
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
