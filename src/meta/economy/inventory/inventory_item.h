#pragma once
#include "meta/economy/price.h"
#include "toolkit/quantities/quantity.h"

namespace Tarnwick::Pellaro::Inventory {

struct InventoryItemSettings {
    std::string Id;  // one of the InventoryConstants
    std::string Name;
    Engine::Sprite Icon;
    int FlyingRewardBatchSize = 1;  // so many of them fly to their counter as one icon
    std::string NotEnoughText;      // none for what is no price

    FIELDS(InventoryItemSettings, Id, Name, Icon, FlyingRewardBatchSize, NotEnoughText)
};

struct InventoryItemsCatalog {
    std::vector<InventoryItemSettings> Elements;
    FIELDS(InventoryItemsCatalog, Elements)
};

// One thing that the player has in amounts: coins, keys, energy.
class InventoryItemFacade {
public:
    explicit InventoryItemFacade(const InventoryItemSettings& settings) : settings_(settings) {}

    const std::string& Id() const { return settings_.Id; }
    const InventoryItemSettings& Settings() const { return settings_; }
    int Amount() const { return quantity_.QtyValue(); }  // what the player has, whatever counters still hold back
    IQuantity& Quantity() { return quantity_; }
    Price ConstructPrice(int amount) const { return {amount, settings_.Icon, settings_.Id}; }

    // Only rules decide amounts. What they have decided is set here.
    void SetQuantity(int amount) { quantity_.SetValue(amount); }

private:
    const InventoryItemSettings& settings_;
    Tarnwick::Quantity quantity_;
};

}  // namespace Tarnwick::Pellaro::Inventory
