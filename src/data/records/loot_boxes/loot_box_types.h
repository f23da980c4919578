// The types of loot boxes, and the rewards that give them. The conversions throw std::invalid_argument for any other value.
#pragma once
#include "data/records/rewards/reward_id.h"

#include <string>
#include <string_view>

namespace Tarnwick::BackendModel::LootBoxes::LootBoxTypes {

inline constexpr char Common[] = "Common";
inline constexpr char Rare[] = "Rare";
inline constexpr char Epic[] = "Epic";

std::string RewardIdToLootBoxType(Rewards::RewardId rewardId);
Rewards::RewardId LootBoxTypeToRewardId(std::string_view lootBoxType);
bool IsRewardALootBox(Rewards::RewardId rewardId);

}  // namespace Tarnwick::BackendModel::LootBoxes::LootBoxTypes
