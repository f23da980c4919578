// Classes for the kinds of rewards. Each is created from a RewardData and can be converted back into one.
#pragma once
#include "data/records/characters/character_type.h"
#include "data/records/characters/rarity_type.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::Rewards {

struct RewardBase {
    explicit RewardBase(int amount) : Amount(amount) {}
    virtual ~RewardBase() = default;
    virtual std::string ToString() const = 0;
    virtual RewardData ToRewardData() const = 0;

    const int Amount;
};

struct InventoryItemReward : RewardBase {
    InventoryItemReward(std::string itemId, int amount) : RewardBase(amount), ItemId(std::move(itemId)) {}
    InventoryItemReward(RewardId rewardId, int amount);  // throws std::out_of_range for a kind that is not an inventory item
    explicit InventoryItemReward(const RewardData& data) : InventoryItemReward(data.RewardId, data.Amount) {}
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const std::string ItemId;
};

// Parameters: character, rarity.
struct CharacterItemReward : RewardBase {
    CharacterItemReward(std::optional<std::string> characterId, Pellaro::RarityType rarity, int amount)
        : RewardBase(amount),
          CharacterId(std::move(characterId)),
          Rarity(rarity)
    {
    }
    explicit CharacterItemReward(const RewardData& data);
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const std::optional<std::string> CharacterId;
    const Pellaro::RarityType Rarity;
};

// Parameters: character type, rarity.
struct CharacterItemAtPositionReward : RewardBase {
    CharacterItemAtPositionReward(Characters::CharacterType characterType, Pellaro::RarityType rarity, int amount)
        : RewardBase(amount),
          CharacterType(characterType),
          Rarity(rarity)
    {
    }
    explicit CharacterItemAtPositionReward(const RewardData& data);
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const Characters::CharacterType CharacterType;
    const Pellaro::RarityType Rarity;
};

// Parameter: rarity.
struct CharacterRandomReward : RewardBase {
    explicit CharacterRandomReward(Pellaro::RarityType rarity) : RewardBase(1), Rarity(rarity) {}
    explicit CharacterRandomReward(const RewardData& data);
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const Pellaro::RarityType Rarity;
};

struct TrainingBookRandomReward : RewardBase {
    explicit TrainingBookRandomReward(int amount) : RewardBase(amount) {}
    explicit TrainingBookRandomReward(const RewardData& data) : RewardBase(data.Amount) {}
    std::string ToString() const override;
    RewardData ToRewardData() const override;
};

// Parameter: arena.
struct ArenaStageReward : RewardBase {
    ArenaStageReward(std::string arenaId, int amount) : RewardBase(amount), ArenaId(std::move(arenaId)) {}
    explicit ArenaStageReward(const RewardData& data) : ArenaStageReward(data.Parameter1.value_or(""), data.Amount) {}
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const std::string ArenaId;
};

struct LootBoxReward : RewardBase {
    LootBoxReward(RewardId rewardId, int amount);  // throws std::invalid_argument for a kind that is not a loot box
    explicit LootBoxReward(const RewardData& data) : LootBoxReward(data.RewardId, data.Amount) {}
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const std::string LootBoxType;
};

// Parameter: outfit item.
struct VanityItemReward : RewardBase {
    explicit VanityItemReward(std::string vanityItemId) : RewardBase(1), VanityItemId(std::move(vanityItemId)) {}
    explicit VanityItemReward(const RewardData& data) : RewardBase(data.Amount), VanityItemId(data.Parameter1.value_or("")) {}
    std::string ToString() const override;
    RewardData ToRewardData() const override;

    const std::string VanityItemId;
};

}  // namespace Tarnwick::BackendModel::Rewards
