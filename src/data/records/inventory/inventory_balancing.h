// What a new player owns.
#pragma once
#include "data/records/general/balancing_data.h"
#include "engine/description/fields.h"

#include <string>

namespace Tarnwick::BackendModel::Inventory::Balancing {

// One row for each item a player starts with, the same pair of id and amount as InventoryItemData.
struct InventoryInitialStateBalancingData : BalancingData {
    std::string Id;
    int Amount = 0;
    FIELDS(InventoryInitialStateBalancingData, Id, Amount)
};

}  // namespace Tarnwick::BackendModel::Inventory::Balancing
