// What the player owns in amounts: currencies, keys, energy, experience and points.
#pragma once
#include "engine/description/fields.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::Inventory {

namespace InventoryConstants {
// These texts are the values of InventoryItemData::Id. Changing one cuts the link to items already
// stored under the old text.
inline constexpr char SoftCurrencyId[] = "SoftCurrency";
inline constexpr char HardCurrencyId[] = "HardCurrency";
inline constexpr char ChestTokensId[] = "ChestTokens";
inline constexpr char SkillTokensId[] = "SkillTokens";
inline constexpr char PlayerExpId[] = "PlayerExp";
inline constexpr char LeaguePointsId[] = "LeaguePoints";
inline constexpr char KeyCommonId[] = "KeyCommon";
inline constexpr char KeyRareId[] = "KeyRare";
inline constexpr char ArenaWinTokenId[] = "ArenaWinToken";
// The four training books are chosen by TrainingBooksHelper::GetTrainingBookId from the character
// type.
inline constexpr char TrainingBookGkId[] = "TrainingBookGk";
inline constexpr char TrainingBookDefId[] = "TrainingBookDef";
inline constexpr char TrainingBookWingerLId[] = "TrainingBookWingerL";
inline constexpr char TrainingBookWingerRId[] = "TrainingBookWingerR";
// Only the amount is an item. The maximum and the time of the next restore are kept in
// Energy::EnergyData.
inline constexpr char EnergyId[] = "Energy";
inline constexpr char SeasonPointsId[] = "SeasonPoints";

// The name of a backend function, not an item id.
inline constexpr char Debug_SetItemQuantityMathodName[] = "Debug_SetItemQuantity";
}  // namespace InventoryConstants

struct InventoryItemData {
    std::string Id;  // one of the constants above, unique in the inventory
    int Amount = 0;
    FIELDS(InventoryItemData, Id, Amount)
};

// Serves both as the full inventory and as a diff. In a diff, an item that is not listed has not
// changed its amount; it does not mean that the player has none.
struct InventoryUserData {
    std::vector<InventoryItemData> ItemsData;

    // Called on the newer state with the older one as argument. Returns nullopt if no amount
    // differs.
    std::optional<InventoryUserData> CreateDiff(const InventoryUserData& previous) const;
    FIELDS(InventoryUserData, ItemsData)
};

}  // namespace Tarnwick::BackendModel::Inventory
