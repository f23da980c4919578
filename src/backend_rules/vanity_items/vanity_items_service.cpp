/*
 * Keeps the list of owned pieces in the user data and adds to it without duplicates. The login
 * hook and the debug function both go through AddNewItem, which checks the balancing table and
 * then HasItem before it appends.
 */
#include "backend_rules/vanity_items/vanity_items_service.h"

#include "backend_rules/backend_rules.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::VanityItems {

using namespace BackendModel::VanityItems;
using Backend::BackendResponse;

VanityItemsService::VanityItemsService(BackendRules& rules) : rules_(rules)
{
    rules.hooks.Add(Application::OnLogin::VanityItems, {this, &VanityItemsService::OnUserLogged});
    rules.functions.AddDebug(VanityItemsConstants::Debug_AddItemMethodName, this, &VanityItemsService::Debug_AddItem);
}

bool VanityItemsService::HasItem(const UserDataResource& userData, const std::string& vanityItemId) const
{
    auto& owned = userData->VanityItemsUserData->ItemsData;
    // Compares ids alone, so a piece counts as owned whether or not it is equipped.
    return std::ranges::find(owned, vanityItemId, &VanityItemData::Id) != owned.end();
}

void VanityItemsService::AddNewItem(UserDataResource& userData, const std::string& vanityItemId, bool equipped)
{
    auto& table = rules_.tables.vanityItems.Value();
    bool isKnown = std::ranges::find(table, vanityItemId, &VanityItemBalancingData::Id) != table.end();
    // A piece that is already owned keeps its equipped state, whatever the argument says.
    if (isKnown && !HasItem(userData, vanityItemId)) userData->VanityItemsUserData->ItemsData.push_back({vanityItemId, equipped});
}

void VanityItemsService::OnUserLogged(UserDataResource& userData)
{
    // Repeating this at login is harmless because owned pieces are skipped, and it gives existing
    // players any starting piece that they lack.
    for (auto& item : rules_.tables.vanityItems.Value())
        if (item.UnlockedOnStart) AddNewItem(userData, item.Id, item.EquippedOnStart);
}

BackendResponse<> VanityItemsService::Debug_AddItem(const VanityAddItemParameters& parameters)
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        AddNewItem(userData, parameters.Id, false);
        // Reports success even if AddNewItem ignored the id.
        return BackendResponse<>::Ok();
    });
}

}  // namespace Tarnwick::Pellaro::BackendLogic::VanityItems
