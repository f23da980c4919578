/*
 * Compares two inventories, matching items by Id, and collects those whose Amount differs. An
 * empty result becomes nullopt, so a caller can tell by the optional alone that nothing changed.
 */
#include "data/records/inventory/inventory_user_data.h"

#include "data/records/player_state/changed_entries.h"

namespace Tarnwick::BackendModel::Inventory {

std::optional<InventoryUserData> InventoryUserData::CreateDiff(const InventoryUserData& previous) const
{
    auto changed = ChangedEntries(previous.ItemsData, ItemsData, &InventoryItemData::Id,
                                  [](auto& before, auto& now) { return before.Amount != now.Amount; });
    if (changed.empty()) return std::nullopt;
    return InventoryUserData{std::move(changed)};
}

}  // namespace Tarnwick::BackendModel::Inventory
