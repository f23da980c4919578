// What designers set up for the collectable characters. Their abilities are in the balancing tables.
#pragma once
#include "data/records/characters/character_statistics_data.h"
#include "data/records/characters/character_type.h"
#include "engine/look/sprite.h"
#include "meta/characters/cards/behaviour_setup.h"
#include "meta/outfits/wearable.h"

#include <map>

namespace Tarnwick::Pellaro::Characters {

using BackendModel::Characters::CharacterBodyType;
using BackendModel::Characters::CharacterNature;
using BackendModel::Characters::CharacterStatisticsData;
using BackendModel::Characters::CharacterType;

// The backend data system looks for a card's character id among these to tell whether the
// balancing or the catalog lacks it.
struct CharacterSettings {
    std::string Id;
    Outfits::OutfitPartsData Wearables;  // worn over the team's kit
    FIELDS(CharacterSettings, Id, Wearables)
};

// GetTypeData finds a row by Type, so each type in use needs one.
struct CharacterTypeData {
    CharacterType Type{};
    std::string Name;
    Engine::Sprite Icon;
    FIELDS(CharacterTypeData, Type, Name, Icon)
};

struct CharacterNatureData {
    CharacterNature Nature{};
    std::string DisplayName;
    Engine::Sprite Icon;
    Engine::Color Color;
    // The text depends on both nature and type, so one nature can read differently for each
    // position.
    std::map<CharacterType, std::string> NatureDescriptions;
    FIELDS(CharacterNatureData, Nature, DisplayName, Icon, Color, NatureDescriptions)
};

// CharactersInstaller holds this and binds it as a single instance. The facade hands out
// references into it, so it must outlive their users.
struct CharactersCatalog {
    std::vector<CharacterSettings> Characters;
    Outfits::Wearable KitOnCards;
    std::vector<CharacterTypeData> TypesData;
    std::vector<CharacterNatureData> NaturesData;

    // Both setups are null until they are filled in, and the facade passes them on without a
    // check.
    std::shared_ptr<BehaviourSetup> OppMinionTreeSetup;
    std::shared_ptr<BehaviourSetup> OppGoalieTreeSetup;
    // For the goalkeeper of a team without a goalkeeper card
    Outfits::OutfitPartsData GoalieWearables;
    // Used as they stand: no level, rarity or body type changes them.
    CharacterStatisticsData MinionStatistics;

    FIELDS(CharactersCatalog, Characters, KitOnCards, TypesData, NaturesData, OppMinionTreeSetup, OppGoalieTreeSetup, GoalieWearables,
           MinionStatistics)
};

}  // namespace Tarnwick::Pellaro::Characters
