// Backend functions of the team characters.
#pragma once
#include "data/records/characters/character_items_user_data.h"
#include "data/records/general/request_parameters.h"

namespace Tarnwick::BackendModel::Characters {

namespace CharacterItemsConstants {
inline constexpr char UpgradeCharacterItemMethodName[] = "CharacterItemUpgrade";
inline constexpr char MergeCharacterItemsMethodName[] = "CharacterItemsMerge";
inline constexpr char Debug_AddNewCharacterItemMethodName[] = "Debug_AddNewCharacterItem";
}  // namespace CharacterItemsConstants

struct CharacterItemUpgradeParameters : RequestParameters {
    int ItemIndex = 0;
    int LevelsToUpgrade = 0;

    CharacterItemUpgradeParameters() = default;
    CharacterItemUpgradeParameters(int itemIndex, int levelsToUpgrade) : ItemIndex(itemIndex), LevelsToUpgrade(levelsToUpgrade) {}
    FIELDS_OF(RequestParameters, CharacterItemUpgradeParameters, ItemIndex, LevelsToUpgrade)
};
struct CharacterUpgradeResponseData {
    FIELDS(CharacterUpgradeResponseData)
};

struct CharacterItemMergeParameters : RequestParameters {
    int FirstItemIndex = 0;
    std::vector<int> OtherItemIndexes;

    CharacterItemMergeParameters() = default;
    CharacterItemMergeParameters(int firstItemIndex, std::vector<int> otherItemIndexes)
        : FirstItemIndex(firstItemIndex),
          OtherItemIndexes(std::move(otherItemIndexes))
    {
    }
    FIELDS_OF(RequestParameters, CharacterItemMergeParameters, FirstItemIndex, OtherItemIndexes)
};
struct CharacterItemMergeResponseData {
    std::vector<int> ItemsToRemove;  // their indexes
    FIELDS(CharacterItemMergeResponseData, ItemsToRemove)
};

struct NewCharacterItemParameters : RequestParameters {
    CharacterItemUserData Data;

    NewCharacterItemParameters() = default;
    explicit NewCharacterItemParameters(CharacterItemUserData data) : Data(std::move(data)) {}
    FIELDS_OF(RequestParameters, NewCharacterItemParameters, Data)
};

}  // namespace Tarnwick::BackendModel::Characters
