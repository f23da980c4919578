/*
 * Browses the player's items and changes amounts by asking the backend. Current finds the item
 * that the readings, Browse and SetQuantity share, and currentId_ remembers it between calls.
 * SetQuantity and SetLeaguePoints both send amount_, which is edited on the page. Requests go
 * through Ask, which drops the answer, so nothing here writes to the inventory itself.
 */
#include "debug/pages/player/debug_options_inventory.h"

#include "data/records/inventory/inventory_messages.h"
#include "data/records/match/match_messages.h"
#include "debug/pages/ring.h"

#include <ranges>

namespace Tarnwick::Pellaro::DebugOptions {

using BackendModel::Inventory::InventoryConstants::Debug_SetItemQuantityMathodName;
using BackendModel::League::LeagueConstants::Debug_SetLeaguPointsMethodName;

DebugOptions_Inventory::DebugOptions_Inventory() : PlayerPage("Inventory", {})
{
    // Both readings go through Current, which may move currentId_ to an existing item, so the id
    // has to be read after that call.
    Reading("CurrentItemId", [this] { return Current(true) ? currentId_ : ""; });
    Reading("CurrentItemAmount", [this] {
        auto* item = Current(true);
        return item ? item->Amount() : 0;
    });
    Button("PreviousItem", [this] { Browse(-1); }, 10);
    Button("NextItem", [this] { Browse(1); }, 10);
    Value("AmountToChange", amount_, {.order = 20});
    Button("SetQuantity", this, &DebugOptions_Inventory::SetQuantity, 20);
    Button("ProvideMatchWinRewards", this, &DebugOptions_Inventory::ProvideMatchWinRewards, 25);
    Button("SetLeaguePoints", this, &DebugOptions_Inventory::SetLeaguePoints, 30);
    Button("ShowAllLocks", this, &DebugOptions_Inventory::ShowAllLocks, 40);
}

Inventory::InventoryItemFacade* DebugOptions_Inventory::Current(bool silent)
{
    auto* inventory = Resolve<Inventory::InventoryFacade>(silent);
    if (!inventory || inventory->AllItems().empty()) return nullptr;
    // An id that is not in the map, as at the start or after its item has gone, gives way to the
    // first key. Browse relies on this.
    if (!inventory->AllItems().contains(currentId_)) currentId_ = inventory->AllItems().begin()->first;
    return inventory->TryGetInventoryItem(currentId_);
}

void DebugOptions_Inventory::Browse(int step)
{
    if (!Current()) return;
    auto& items = Resolve<Inventory::InventoryFacade>()->AllItems();
    // Current has just put currentId_ on an existing item. With items a, b and c, a step of 1 from
    // c gives a, and -1 from a gives c.
    currentId_ = NextInRing(items.begin(), items.end(), items.find(currentId_), step)->first;
}

Engine::Task<> DebugOptions_Inventory::SetQuantity()
{
    if (!Current()) return Engine::CompletedTask();
    return Ask(Debug_SetItemQuantityMathodName, BackendModel::Inventory::InventorySetItemQuantityParameter({currentId_, amount_}),
               LockUi::Visible);
}

Engine::Task<> DebugOptions_Inventory::ProvideMatchWinRewards()
{
    using namespace BackendModel::Match;
    // Reports round 0 as won with a difference of 0.
    return Ask(MatchConstants::HandleResultMethodName, HandleResultParameters(0, BackendModel::MatchResult::Win, 0, {}), LockUi::Visible);
}

Engine::Task<> DebugOptions_Inventory::SetLeaguePoints()
{
    return Ask(Debug_SetLeaguPointsMethodName, BackendModel::League::SetLeaguePointsParameters(amount_), LockUi::Visible);
}

// Logs what counters still hold back, and the names of the locks.
void DebugOptions_Inventory::ShowAllLocks()
{
    auto* inventory = Resolve<Inventory::InventoryFacade>();
    if (!inventory) return;
    for (auto& id : std::views::keys(inventory->AllItems())) {
        auto& quantity = inventory->TryGetInventoryItem(id)->Quantity();
        if (!quantity.HasAnyLock()) continue;
        // One lock x of 30 on item a gives "a has 30 locked, by locks: x 30".
        auto line = fmt::format("{} has {} locked, by locks:", id, quantity.GetLockedValue());
        for (auto& [name, amount] : quantity.AllLocks()) line += fmt::format(" {} {}", name, amount);
        Halvene::Log::Info(line);
    }
}

}  // namespace Tarnwick::Pellaro::DebugOptions
