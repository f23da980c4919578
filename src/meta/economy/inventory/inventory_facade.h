#pragma once
#include "engine/container/kernel.h"
#include "meta/economy/inventory/inventory_model.h"

namespace Tarnwick::Pellaro::Inventory {

// What the player owns in amounts.
class InventoryFacade : public Engine::Kernel {
public:
    InventoryFacade(Engine::Container& module, InventoryModel& model) : Kernel(module), model_(model) {}

    const InventoryModel::Items& AllItems() const { return model_.AllItems; }
    IReadOnlyObservableEvent<>& OnChanged() const { return model_.OnChanged; }  // after a call that has changed amounts

    InventoryItemFacade* TryGetInventoryItem(std::string_view itemId) const;  // null, and logged, if there is no such item
    bool CanBuy(const Price& price) const;

private:
    InventoryModel& model_;
};

}  // namespace Tarnwick::Pellaro::Inventory
