#pragma once
#include "meta/economy/price.h"
#include "toolkit/quantities/quantity.h"

namespace Tarnwick::Pellaro::Inventory {

struct InventoryItemSettings {
    std::string Id;  // one of the InventoryConstants
    std::string Name;
    Engine::Sprite Icon;
    int FlyingRewardBatchSize = 1;  // how many a single icon stands for when it flies to its counter
    std::string NotEnoughText;      // empty for items that are never a price

    FIELDS(InventoryItemSettings, Id, Name, Icon, FlyingRewardBatchSize, NotEnoughText)
};

struct InventoryItemsCatalog {
    std::vector<InventoryItemSettings> Elements;
    FIELDS(InventoryItemsCatalog, Elements)
};

// One thing that the player owns in amounts: coins, keys, energy.
class InventoryItemFacade {
public:
    explicit InventoryItemFacade(const InventoryItemSettings& settings) : settings_(settings) {}

    const std::string& Id() const { return settings_.Id; }
    const InventoryItemSettings& Settings() const { return settings_; }
    int Amount() const { return quantity_.QtyValue(); }  // what the player has, even if counters show less
    IQuantity& Quantity() { return quantity_; }
    Price ConstructPrice(int amount) const { return {amount, settings_.Icon, settings_.Id}; }

    // Only for amounts that the backend rules have decided.
    void SetQuantity(int amount) { quantity_.SetValue(amount); }

private:
    const InventoryItemSettings& settings_;
    Tarnwick::Quantity quantity_;
};

}  // namespace Tarnwick::Pellaro::Inventory
