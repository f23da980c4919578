/*
 * Stores the player's countable items as a list of ids with amounts, and is where other rules
 * read, add and spend them. Lookups go through Find, which insists that an id occurs once, and
 * additions go through FindOrAdd, which creates a missing entry at 0. The methods change the data
 * they are handed; only the debug call opens the player's data itself.
 */
#include "backend_rules/inventory/inventory_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/general/math_helper.h"

#include <algorithm>
#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Inventory {

namespace Constants = BackendModel::Inventory::InventoryConstants;
using BackendModel::Inventory::InventoryItemData;

namespace {
// Scans the whole list even after a match, so that a second entry with the same id throws instead
// of splitting the amount unnoticed. Returns null when the item is absent.
InventoryItemData* Find(const UserDataResource& userData, std::string_view id)
{
    InventoryItemData* found = nullptr;
    for (auto& item : userData->InventoryUserData->ItemsData) {
        if (item.Id != id) continue;
        if (found) throw std::logic_error("the inventory holds " + item.Id + " twice");
        found = &item;
    }
    return found;
}

// The reference may become invalid when another item is added, so use it at once.
InventoryItemData& FindOrAdd(UserDataResource& userData, std::string_view id)
{
    auto* item = Find(userData, id);
    return item ? *item : userData->InventoryUserData->ItemsData.emplace_back(std::string(id), 0);
}
}  // namespace

InventoryService::InventoryService(BackendRules& rules) : rules_(rules)
{
    rules.hooks.Add(Application::OnNewUser::Inventory, {this, &InventoryService::OnNewUserCreated});
    rules.hooks.Add(Application::OnLogin::Inventory, {this, &InventoryService::OnUserLogged});
    rules.functions.AddDebug(Constants::Debug_SetItemQuantityMathodName, this, &InventoryService::Debug_SetItemQuantity);
}

// True for an item with amount 0 as well; use HasEnough to ask about the quantity.
bool InventoryService::HasItem(const UserDataResource& userData, std::string_view id) const { return Find(userData, id); }

// An absent item and one with amount 0 give the same answer.
int InventoryService::GetCurrentAmount(const UserDataResource& userData, std::string_view id) const
{
    auto* item = Find(userData, id);
    return item ? item->Amount : 0;
}

bool InventoryService::HasEnough(const UserDataResource& userData, std::string_view id, int amount) const
{
    return GetCurrentAmount(userData, id) >= amount;
}

// All or nothing: with 30 held and a price of 50 it returns false and takes nothing.
bool InventoryService::TryConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const
{
    if (!HasEnough(userData, id, amount)) return false;
    ConsumeAmount(userData, id, amount);
    return true;
}

void InventoryService::ConsumeAmount(UserDataResource& userData, std::string_view id, int amount) const
{
    // Spending 8 of 5 leaves 0, not -3. A missing item is ignored and not created.
    if (auto* item = Find(userData, id)) item->Amount = std::max(0, BackendModel::MathHelper::Add(item->Amount, -amount));
}

void InventoryService::ProvideAmount(UserDataResource& userData, std::string_view id, int amount) const
{
    auto& item = FindOrAdd(userData, id);
    item.Amount = BackendModel::MathHelper::Add(item.Amount, amount);
}

void InventoryService::SetAmount(UserDataResource& userData, std::string_view id, int amount) const
{
    FindOrAdd(userData, id).Amount = amount;
}

void InventoryService::OnNewUserCreated(UserDataResource& userData) const
{
    // Adds instead of appending, so an id listed twice in the table ends up as one entry with the
    // sum, not as the duplicate that Find rejects.
    for (auto& item : rules_.tables.inventoryInitialState.Value()) ProvideAmount(userData, item.Id, item.Amount);
}

// Adding 0 creates the league points entry for players who lack it and leaves an existing amount
// as it is.
void InventoryService::OnUserLogged(UserDataResource& userData) const { ProvideAmount(userData, Constants::LeaguePointsId, 0); }

Backend::BackendResponse<>
InventoryService::Debug_SetItemQuantity(const BackendModel::Inventory::InventorySetItemQuantityParameter& parameters)
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // Replaces the amount, where ProvideAmount would add to it, and creates the item if the
        // player lacks it.
        SetAmount(userData, parameters.Data.Id, parameters.Data.Amount);
        return BackendResponse<>::Ok();
    });
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Inventory
