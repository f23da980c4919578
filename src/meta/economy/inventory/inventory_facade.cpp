/*
 * Finds items by id in the shared model and compares their amounts with prices.
 */
#include "meta/economy/inventory/inventory_facade.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Inventory {

InventoryItemFacade* InventoryFacade::TryGetInventoryItem(std::string_view itemId) const
{
    auto item = model_.AllItems.find(itemId);
    if (item != model_.AllItems.end()) return &item->second;
    Halvene::Log::ErrorFormat("Couldn't find inventory item for {0}", itemId);
    return nullptr;
}

bool InventoryFacade::CanBuy(const Price& price) const
{
    auto* item = TryGetInventoryItem(price.ItemId);
    // An unknown item cannot be bought with, and an amount equal to the price is enough. Amounts
    // still held back from counters count too.
    return item && item->Amount() >= price.Amount;
}

}  // namespace Tarnwick::Pellaro::Inventory
