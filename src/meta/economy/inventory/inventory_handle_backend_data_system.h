#pragma once
#include "framework/log/log.h"
#include "meta/economy/inventory/inventory_model.h"
#include "meta/game/backend_record.h"

namespace Tarnwick::Pellaro::Inventory {

// Keeps the amounts in step with the player's state. What is held back from counters stays held back.
class InventoryHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::InventoryUserData> {
public:
    InventoryHandleBackendDataSystem(Backend::BackendFacade& backend, InventoryModel& model) : BackendRecordSystem(backend), model_(model)
    {
    }

private:
    void Take(const Data& changed) override
    {
        for (auto& [id, amount] : changed.ItemsData) {
            auto item = model_.AllItems.find(id);
            if (item != model_.AllItems.end()) item->second.SetQuantity(amount);
            else Halvene::Log::ErrorFormat("Undefined item: {0}", id);
        }
        if (!changed.ItemsData.empty()) model_.OnChanged.Fire();
    }

    InventoryModel& model_;
};

}  // namespace Tarnwick::Pellaro::Inventory
