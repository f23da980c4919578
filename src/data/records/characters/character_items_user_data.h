// The characters that the player has collected.
#pragma once
#include "data/records/characters/rarity_type.h"
#include "engine/description/fields.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::Characters {

struct CharacterItemUserData {
    int ItemIndex = 0;        // unique among the player's characters
    std::string CharacterId;  // from the balancing tables, such as "ch_06"
    Pellaro::RarityType Rarity{};
    int Level = 0;
    FIELDS(CharacterItemUserData, ItemIndex, CharacterId, Rarity, Level)
};

struct CharacterItemsUserData {
    std::vector<CharacterItemUserData> Data;

    const CharacterItemUserData* TryGetCharacterByIndex(int index) const;  // valid until the list changes
    CharacterItemUserData* TryGetCharacterByIndex(int index);
    std::optional<CharacterItemsUserData> CreateDiff(const CharacterItemsUserData& previous) const;
    FIELDS(CharacterItemsUserData, Data)
};

}  // namespace Tarnwick::BackendModel::Characters
