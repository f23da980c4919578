#include "data/records/rewards/typed_rewards.h"

#include "data/records/inventory/inventory_user_data.h"
#include "data/records/loot_boxes/loot_box_types.h"
#include "engine/log/console.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <stdexcept>

namespace Tarnwick::BackendModel::Rewards {

using Engine::EnumeratorFrom;
using Engine::TextOf;
using Pellaro::RarityType;

namespace {

struct InventoryReward {
    RewardId rewardId;
    std::string_view itemId;
};
namespace Item = Inventory::InventoryConstants;
constexpr std::array inventoryRewards{
    InventoryReward{RewardId::CurrencySc, Item::SoftCurrencyId},
    InventoryReward{RewardId::CurrencyHc, Item::HardCurrencyId},
    InventoryReward{RewardId::CurrencySkillTokens, Item::SkillTokensId},
    InventoryReward{RewardId::ChestKeyCommon, Item::KeyCommonId},
    InventoryReward{RewardId::ChestKeyRare, Item::KeyRareId},
    InventoryReward{RewardId::Exp, Item::PlayerExpId},
    InventoryReward{RewardId::TrainingBookDefender, Item::TrainingBookDefId},
    InventoryReward{RewardId::TrainingBookGoalie, Item::TrainingBookGkId},
    InventoryReward{RewardId::TrainingBookLeftWinger, Item::TrainingBookWingerLId},
    InventoryReward{RewardId::TrainingBookRightWinger, Item::TrainingBookWingerRId},
    InventoryReward{RewardId::LeaguePoints, Item::LeaguePointsId},
    InventoryReward{RewardId::SeasonPoints, Item::SeasonPointsId},
    InventoryReward{RewardId::CurrencyEnergy, Item::EnergyId},
};

std::string ItemIdOf(RewardId rewardId)
{
    auto found = std::ranges::find(inventoryRewards, rewardId, &InventoryReward::rewardId);
    if (found == inventoryRewards.end()) throw std::out_of_range("No inventory item for the reward " + TextOf(rewardId));
    return std::string(found->itemId);
}

template <class Enumeration> Enumeration Parse(const std::optional<std::string>& text)  // None when it cannot be read
{
    return EnumeratorFrom<Enumeration>(text.value_or("")).value_or(Enumeration::None);
}

template <class Enumeration> Enumeration ParseOr(Enumeration fallback, const std::optional<std::string>& text, std::string_view parameter)
{
    auto value = Parse<Enumeration>(text);
    if (value != Enumeration::None) return value;
    Engine::Console::Info(fmt::format("failed to parse {}, did you provide a valid value?", parameter));
    return fallback;
}

}  // namespace

InventoryItemReward::InventoryItemReward(RewardId rewardId, int amount) : InventoryItemReward(ItemIdOf(rewardId), amount) {}
std::string InventoryItemReward::ToString() const { return fmt::format("InventoryItem: id: {} amount: {}", ItemId, Amount); }
RewardData InventoryItemReward::ToRewardData() const
{
    auto found = std::ranges::find(inventoryRewards, std::string_view(ItemId), &InventoryReward::itemId);
    return {found == inventoryRewards.end() ? RewardId::None : found->rewardId, Amount, "", ""};
}

CharacterItemReward::CharacterItemReward(const RewardData& data)
    : CharacterItemReward(data.Parameter1, Parse<RarityType>(data.Parameter2), data.Amount)
{
}
std::string CharacterItemReward::ToString() const
{
    return fmt::format("Character: id: {} rarity: {} amount: {}", CharacterId.value_or(""), TextOf(Rarity), Amount);
}
RewardData CharacterItemReward::ToRewardData() const { return {RewardId::Character, Amount, CharacterId.value_or(""), TextOf(Rarity)}; }

CharacterItemAtPositionReward::CharacterItemAtPositionReward(const RewardData& data)
    : RewardBase(data.Amount),
      CharacterType(ParseOr(Characters::CharacterType::Defender, data.Parameter1, "parameter 1")),
      Rarity(ParseOr(RarityType::Common, data.Parameter2, "parameter 2"))
{
}
std::string CharacterItemAtPositionReward::ToString() const
{
    return fmt::format("Character: type: {} rarity: {} amount: {}", TextOf(CharacterType), TextOf(Rarity), Amount);
}
RewardData CharacterItemAtPositionReward::ToRewardData() const
{
    return {RewardId::CharacterAtPosition, Amount, TextOf(CharacterType), TextOf(Rarity)};
}

CharacterRandomReward::CharacterRandomReward(const RewardData& data)
    : RewardBase(data.Amount),
      Rarity(ParseOr(RarityType::Common, data.Parameter1, "the parameter"))
{
}
std::string CharacterRandomReward::ToString() const { return fmt::format("Character: rarity: {} amount: {}", TextOf(Rarity), Amount); }
RewardData CharacterRandomReward::ToRewardData() const { return {RewardId::CharacterRandom, Amount, TextOf(Rarity), ""}; }

std::string TrainingBookRandomReward::ToString() const { return Engine::FullName<TrainingBookRandomReward>(); }
RewardData TrainingBookRandomReward::ToRewardData() const { return {RewardId::TrainingBookRandom, Amount, "", ""}; }

std::string ArenaStageReward::ToString() const { return "Arena stage: arena id: " + ArenaId; }
RewardData ArenaStageReward::ToRewardData() const { return {RewardId::ArenaStage, Amount, ArenaId, ""}; }

LootBoxReward::LootBoxReward(RewardId rewardId, int amount)
    : RewardBase(amount),
      LootBoxType(LootBoxes::LootBoxTypes::RewardIdToLootBoxType(rewardId))
{
}
std::string LootBoxReward::ToString() const { return fmt::format("LootBox: type: {} amount: {}", LootBoxType, Amount); }
RewardData LootBoxReward::ToRewardData() const { return {LootBoxes::LootBoxTypes::LootBoxTypeToRewardId(LootBoxType), Amount, "", ""}; }

std::string VanityItemReward::ToString() const { return Engine::FullName<VanityItemReward>(); }
RewardData VanityItemReward::ToRewardData() const { return {RewardId::VanityItem, Amount, VanityItemId, ""}; }

}  // namespace Tarnwick::BackendModel::Rewards
