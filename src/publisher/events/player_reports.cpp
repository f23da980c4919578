/*
 * Reads item amounts from the inventory and gathers them into the balance that PlayerReports
 * attaches to gains and payments.
 */
#include "publisher/events/player_reports.h"

#include "data/records/inventory/inventory_user_data.h"

namespace Tarnwick::Pellaro::Analytics {

int PlayerReports::AmountOf(std::string_view itemId) const
{
    auto& items = inventory_.AllItems();
    auto found = items.find(itemId);
    return found == items.end() ? 0 : found->second.Amount();
}

Amounts PlayerReports::Balance() const
{
    using namespace BackendModel::Inventory::InventoryConstants;
    Amounts balance;
    // Items the player does not have are listed with 0, so a balance has the same ten entries each
    // time.
    for (auto* item : {SoftCurrencyId, HardCurrencyId, SkillTokensId, KeyCommonId, KeyRareId, TrainingBookGkId, TrainingBookDefId,
                       TrainingBookWingerLId, TrainingBookWingerRId, EnergyId})
        balance.emplace_back(item, AmountOf(item));
    return balance;
}

}  // namespace Tarnwick::Pellaro::Analytics
