/*
 * Builds the items from the catalogue and holds them for the facade and the backend system.
 */
#pragma once
#include "meta/economy/inventory/inventory_item.h"
#include "toolkit/observable/observable_event.h"

#include <map>

namespace Tarnwick::Pellaro::Inventory {

struct InventoryModel {
    using Items = std::map<std::string, InventoryItemFacade, std::less<>>;

    explicit InventoryModel(const InventoryItemsCatalog& catalog)
    {
        // A repeated id keeps its first entry. Items refer to their catalogue entry, so the
        // catalogue must outlive the model.
        for (auto& settings : catalog.Elements) AllItems.try_emplace(settings.Id, settings);
    }

    Items AllItems;  // by id; the set never changes
    ObservableEvent<> OnChanged;
};

}  // namespace Tarnwick::Pellaro::Inventory
