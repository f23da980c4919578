// What designers have set up for the rewards.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "engine/look/sprite.h"

#include <string>
#include <vector>

namespace Tarnwick::Pellaro::Rewards {

// The paths of the templates that show one kind of reward. Each template has an IRewardView. Empty: never shown in that form.
struct RewardTemplates {
    std::string Simple, SpecialOffer, SeasonPass, Token, Card;
    FIELDS(RewardTemplates, Simple, SpecialOffer, SeasonPass, Token, Card)
};

struct CharacterCardTemplate {
    RarityType Rarity{};  // and all above it, up to the next entry
    std::string Card;
    FIELDS(CharacterCardTemplate, Rarity, Card)
};

struct RewardsSettings {
    RewardTemplates InventoryItem, LootBox, VanityItem, Character, CharacterRandom, CharacterAtPosition;
    std::vector<CharacterCardTemplate> CharacterCards;  // from the lowest rarity to the highest

    // For rewards without a name and picture of their own
    std::string CharacterRandomName;      // "{0} player", with the rarity
    std::string CharacterAtPositionName;  // "{0} {1}", with the rarity and the position
    std::string TrainingBookRandomName;
    Engine::Sprite CharacterRandomIcon, TrainingBookRandomIcon;

    FIELDS(RewardsSettings, InventoryItem, LootBox, VanityItem, Character, CharacterRandom, CharacterAtPosition, CharacterCards,
           CharacterRandomName, CharacterAtPositionName, TrainingBookRandomName, CharacterRandomIcon, TrainingBookRandomIcon)
};

}  // namespace Tarnwick::Pellaro::Rewards
