// All characters, and how their cards improve: the balancing tables as they were when the module started.
#pragma once
#include "data/records/characters/characters_balancing.h"
#include "meta/characters/cards/characters_catalog.h"
#include "meta/game/balancing/balancing_facade.h"

namespace Tarnwick::Pellaro::Characters {

using BackendModel::Characters::CharacterBalancingData;
using BackendModel::Characters::CharacterBodyTypeBalancingData;
using BackendModel::Characters::CharacterLevelBalancingData;
using BackendModel::Characters::CharacterNatureBalancingData;
using BackendModel::Characters::CharacterRarityBalancingData;

// Declares no Check of its own. CharactersTables doesn't keep these rows bare but pairs them with
// catalog settings.
struct CharactersBalancingProvider : BalancingProviderBase<CharacterBalancingData> {
    static constexpr std::string_view Key = "CharactersBalancing";
};
// The rows may come in any order, since CharactersTables sorts its copy by Level.
struct CharactersLevelsBalancingProvider : BalancingProviderBase<CharacterLevelBalancingData> {
    static constexpr std::string_view Key = "CharactersLevelsBalancing";
    void Check(TableCheck& check) const;
};
struct CharactersRarityBalancingProvider : BalancingProviderBase<CharacterRarityBalancingData> {
    static constexpr std::string_view Key = "CharactersRarityBalancing";
    void Check(TableCheck& check) const;
};
struct CharactersNatureBalancingProvider : BalancingProviderBase<CharacterNatureBalancingData> {
    static constexpr std::string_view Key = "CharactersNatureBalancing";
    void Check(TableCheck& check) const;
};
struct CharactersBodyTypesBalancingProvider : BalancingProviderBase<CharacterBodyTypeBalancingData> {
    static constexpr std::string_view Key = "CharactersBodyTypesBalancing";
    void Check(TableCheck& check) const;
};

// Row and settings are held by value and were matched by id.
struct CharacterData {
    CharacterBalancingData BalancingData;
    CharacterSettings Settings;
    // Built once from the body type, the kit shared by all cards and the character's wearables, so
    // it doesn't follow later changes to Settings.
    Outfits::FigurePicture Icon;
};

// Filled by the constructor alone. CharactersModel shares it as const, which keeps the pointers
// from the finders valid for as long as the tables live.
struct CharactersTables {
    CharactersTables(const CharactersCatalog& catalog, const BalancingFacade& balancing);

    const CharacterData* FindCharacter(std::string_view id) const;            // or null
    const CharacterRarityBalancingData* FindRarity(RarityType rarity) const;  // or null
    // Returns a reference because clamping finds a row for any number, provided that the table has
    // rows.
    const CharacterLevelBalancingData& GetLevel(int level) const;             // clamped to the levels in the table

    std::vector<CharacterData> Characters;            // in the order of their table
    // The constructor sorts but fills no gaps, so the levels must run from 0 without holes or
    // duplicates: with rows 0, 1 and 3, GetLevel(2) would give the row of level 3.
    std::vector<CharacterLevelBalancingData> Levels;  // indexed by level
    std::vector<CharacterRarityBalancingData> Rarities;
    std::vector<CharacterNatureBalancingData> Natures;
    std::vector<CharacterBodyTypeBalancingData> BodyTypes;
};

}  // namespace Tarnwick::Pellaro::Characters
