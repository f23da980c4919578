/*
 * Translates between reward identifiers and the type names of loot boxes, in both directions, and
 * tells which rewards are loot boxes at all. The three functions each spell out the same three
 * pairs, so a new type has to be added to all of them.
 */
#include "data/records/loot_boxes/loot_box_types.h"

#include <stdexcept>

namespace Tarnwick::BackendModel::LootBoxes::LootBoxTypes {

using Rewards::RewardId;

std::string RewardIdToLootBoxType(RewardId rewardId)
{
    switch (rewardId) {
    case RewardId::LootBoxCommon:
        return Common;
    case RewardId::LootBoxRare:
        return Rare;
    case RewardId::LootBoxEpic:
        return Epic;
    default:
        throw std::invalid_argument("Not supported chest box!");
    }
}

RewardId LootBoxTypeToRewardId(std::string_view lootBoxType)
{
    if (lootBoxType == Common) return RewardId::LootBoxCommon;
    if (lootBoxType == Rare) return RewardId::LootBoxRare;
    if (lootBoxType == Epic) return RewardId::LootBoxEpic;
    throw std::invalid_argument("Not supported chest box!");
}

bool IsRewardALootBox(RewardId rewardId)
{
    // Accepts exactly the values that RewardIdToLootBoxType can convert, so it can be asked first
    // to avoid the exception.
    return rewardId == RewardId::LootBoxCommon || rewardId == RewardId::LootBoxRare || rewardId == RewardId::LootBoxEpic;
}

}  // namespace Tarnwick::BackendModel::LootBoxes::LootBoxTypes
