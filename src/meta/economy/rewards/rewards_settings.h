// What designers have set up for the rewards.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Rewards {

// The templates of a kind's views, by their paths. Each carries an IRewardView. None: the kind is never shown like that.
struct RewardTemplates {
    std::string Simple, SpecialOffer, SeasonPass, Token, Card;
    FIELDS(RewardTemplates, Simple, SpecialOffer, SeasonPass, Token, Card)
};

struct CharacterCardTemplate {
    RarityType Rarity{};  // and all above it, as far as the next one
    std::string Card;
    FIELDS(CharacterCardTemplate, Rarity, Card)
};

struct RewardsSettings {
    RewardTemplates InventoryItem, LootBox, VanityItem, Character, CharacterRandom, CharacterAtPosition;
    std::vector<CharacterCardTemplate> CharacterCards;  // from the lowest rarity to the highest

    // What has no name and picture of its own
    std::string CharacterRandomName;      // "{0} player": of a rarity
    std::string CharacterAtPositionName;  // "{0} {1}": of a rarity, for a position
    std::string TrainingBookRandomName;
    Engine::Sprite CharacterRandomIcon, TrainingBookRandomIcon;

    FIELDS(RewardsSettings, InventoryItem, LootBox, VanityItem, Character, CharacterRandom, CharacterAtPosition, CharacterCards,
           CharacterRandomName, CharacterAtPositionName, TrainingBookRandomName, CharacterRandomIcon, TrainingBookRandomIcon)
};

}  // namespace Tarnwick::Pellaro::Rewards
