#pragma once
#include "backend/backend_facade.h"
#include "match/flow/ingame_match_model.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/game/balancing/balancing_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Sells extra time. A player's first one is free.
class ExtraTimePurchase : public Engine::TaskOwner {
public:
    ExtraTimePurchase(const IngameMatchModel& match, const BalancingFacade& balancing, Inventory::InventoryFacade& inventory,
                      Backend::BackendFacade& backend)
        : settings_(balancing.GetBalancing<GeneralSettingsProvider>()),
          inventory_(inventory),
          backend_(backend)
    {
        match.IsExtraTimeStarted.Subscribe({this, &ExtraTimePurchase::Use});
    }

    Inventory::Price GetPrice() const;
    bool CanAfford() const;
    // Pays once for each extra time: until that has begun, further calls return the same result. Only after a failure, they try again.
    Engine::Task<bool> PayAsync();

private:
    Engine::Task<bool> CallBackend();
    void Use(const bool& hasExtraTimeStarted);

    const GeneralSettingsProvider settings_;
    Inventory::InventoryFacade& inventory_;
    Backend::BackendFacade& backend_;
    std::optional<Engine::Task<bool>> payment_;  // for the next extra time
};

}  // namespace Tarnwick::Pellaro::Ingame
