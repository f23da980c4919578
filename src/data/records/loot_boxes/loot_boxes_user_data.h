// What the player's state remembers about loot boxes.
#pragma once
#include "engine/description/fields.h"

namespace Tarnwick::BackendModel::LootBoxes {

struct LootBoxesUserData {
    int OpenBoxesCount = 0;
    bool HadPurchaseLootboxForHc = false;
    FIELDS(LootBoxesUserData, OpenBoxesCount, HadPurchaseLootboxForHc)
};

}  // namespace Tarnwick::BackendModel::LootBoxes
