#pragma once
#include "backend/backend_facade.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/game/balancing/balancing_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// What extra time costs. A player's first one is free.
class ExtraTimePurchase : public Engine::TaskOwner {
public:
    ExtraTimePurchase(const BalancingFacade& balancing, Inventory::InventoryFacade& inventory, Backend::BackendFacade& backend)
        : settings_(balancing.GetBalancing<GeneralSettingsProvider>()),
          inventory_(inventory),
          backend_(backend)
    {
    }

    Inventory::Price GetPrice() const;
    bool CanAfford() const;
    Engine::Task<bool> PayAsync();  // once at a time

private:
    const GeneralSettingsProvider settings_;
    Inventory::InventoryFacade& inventory_;
    Backend::BackendFacade& backend_;
    bool isPaying_ = false;
};

}  // namespace Tarnwick::Pellaro::Ingame
