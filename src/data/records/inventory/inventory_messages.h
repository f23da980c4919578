// Backend functions of the inventory.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/inventory/inventory_user_data.h"

namespace Tarnwick::BackendModel::Inventory {

// Carries a whole item, so the id and the amount travel together.
struct InventorySetItemQuantityParameter : RequestParameters {
    InventoryItemData Data;

    // Needed because the constructor below has no default argument, unlike that of
    // InventoryMaxEnergyParameters.
    InventorySetItemQuantityParameter() = default;
    // Takes the item by value and moves it, so a temporary is not copied.
    explicit InventorySetItemQuantityParameter(InventoryItemData data) : Data(std::move(data)) {}
    FIELDS_OF(RequestParameters, InventorySetItemQuantityParameter, Data)
};

struct InventoryMaxEnergyParameters : RequestParameters {
    int MaxEnergy = 0;

    explicit InventoryMaxEnergyParameters(int maxEnergy = 0) : MaxEnergy(maxEnergy) {}
    FIELDS_OF(RequestParameters, InventoryMaxEnergyParameters, MaxEnergy)
};

}  // namespace Tarnwick::BackendModel::Inventory
