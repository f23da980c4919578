// Everything that one grant contains: plain rewards, and opened loot boxes with their contents. It is held by shared pointer, since the
// rules keep adding to a bundle that the player's state and the response already hold.
#pragma once
#include "data/records/rewards/reward_data.h"
#include "engine/values/guid.h"

#include <memory>

namespace Tarnwick::BackendModel::Rewards {

struct LootBoxDisplayData {
    std::string LootBoxType;  // one of LootBoxTypes
    std::vector<RewardData> Rewards;

    bool operator==(const LootBoxDisplayData&) const = default;
    FIELDS(LootBoxDisplayData, LootBoxType, Rewards)
};

struct AllRewardsData {
    Engine::Guid RewardId = Engine::Guid::New();
    std::vector<RewardData> PlainRewards;
    std::vector<LootBoxDisplayData> LootBoxes;

    bool operator==(const AllRewardsData& other) const;  // ignores the identifiers
    FIELDS(AllRewardsData, RewardId, PlainRewards, LootBoxes)
};

bool HaveSameRewards(const std::shared_ptr<AllRewardsData>& one,
                     const std::shared_ptr<AllRewardsData>& other);  // also true if both are null

}  // namespace Tarnwick::BackendModel::Rewards
