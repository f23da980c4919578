// The feature behind the sample screen: a kiosk that sells snacks. docs/architecture.md explains how real features are built.
#pragma once
#include "engine/flows/task.h"
#include "engine/time/clock.h"
#include "meta/economy/inventory/inventory_facade.h"

namespace Tarnwick::Pellaro::Kiosk {

struct Snack {
    std::string Name;
    std::string Details;
    Engine::Sprite Icon;
    int Coins = 0;
    FIELDS(Snack, Name, Details, Icon, Coins)
};

struct KioskCatalogue {
    std::vector<Snack> Food, Drinks;
    float DeliveryPeriod = 20;  // seconds
    FIELDS(KioskCatalogue, Food, Drinks, DeliveryPeriod)
};

class KioskFacade : public Engine::Kernel {
public:
    KioskFacade(Engine::Container& module, KioskCatalogue& catalogue, Inventory::InventoryFacade& inventory);
    void Initialize() override;

    const std::vector<Snack>& Food() const { return catalogue_.Food; }
    const std::vector<Snack>& Drinks() const { return catalogue_.Drinks; }
    IReadOnlyObservableEvent<>& OnDelivery() const { return delivery_; }  // the shelves have changed
    Engine::Ticks TicksUntilDelivery() const;

    Inventory::Price PriceOf(const Snack& snack) const { return coins_.ConstructPrice(snack.Coins); }
    IReadOnlyObservableProperty<int>& ShownCoins() const { return coins_.Quantity().VisualQty(); }
    Engine::Task<bool> Buy(Snack snack);

private:
    Engine::Task<> Deliver();

    KioskCatalogue& catalogue_;
    Inventory::InventoryItemFacade& coins_;
    ObservableEvent<> delivery_;
    double nextDelivery_ = 0;  // real seconds since the game's start
};

}  // namespace Tarnwick::Pellaro::Kiosk
