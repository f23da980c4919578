/*
 * Brings the player's energy up to date from the time that has passed, and adds to it after a
 * video. The amount is an inventory item while the maximum and the timing sit in a separate
 * record, so HandleEnergyRestoreInTime reads both and writes both back together. It runs at login
 * and at the start of a refill.
 */
#include "backend_rules/energy/energy_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::Energy {

using BackendModel::Energy::EnergyUserData;
using BackendModel::Inventory::InventoryConstants::EnergyId;

EnergyService::EnergyService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(BackendModel::Energy::EnergyConstants::EnergyHandleRefillMethodName, this, &EnergyService::HandleEnergyRefill);
    rules.hooks.Add(Application::OnLogin::Energy, {this, &EnergyService::HandleEnergyRestoreInTime});
}

BackendResponse<> EnergyService::HandleEnergyRefill()
{
    return rules_.state.ReadAndWriteUserData([this](UserDataResource& userData) {
        // Settles the energy earned by waiting before the video's share is added, so that the time
        // calculation does not see the extra amount.
        HandleEnergyRestoreInTime(userData);
        auto& settings = rules_.tables.generalSettings.Value();
        rules_.inventory.ProvideAmount(userData, EnergyId, settings.EnergyRecoveryForRv);
        userData->EnergyUserData->EnergyData.SetLastRvRefillTimespan(rules_.Now(), settings.EnergyRecoveryForRvMaxDailyUses);
        return BackendResponse<>::Ok();
    });
}

void EnergyService::HandleEnergyRestoreInTime(UserDataResource& userData)
{
    // Must come first: the calculation below needs a filled record and an existing item.
    MakeSureDataExists(userData);
    auto& data = userData->EnergyUserData->EnergyData;
    auto amount = rules_.inventory.GetCurrentAmount(userData, EnergyId);
    auto update = EnergyUserData::CreateEnergyDataWithAmountRestoredInTime(data, amount, rules_.Now(),
                                                                           rules_.tables.generalSettings->EnergyRecoverySeconds);
    data = std::move(update.EnergyData);
    rules_.inventory.SetAmount(userData, EnergyId, update.Amount);
}

void EnergyService::ConsumeEnergyItem(UserDataResource& userData, int amount)
{
    // Stops at zero and reports no shortage, so a caller that needs the full amount must check
    // beforehand.
    rules_.inventory.ConsumeAmount(userData, EnergyId, amount);
}

void EnergyService::MakeSureDataExists(UserDataResource& userData) const
{
    auto& data = userData->EnergyUserData->EnergyData;
    // A maximum of 0 marks a record that was not set up yet.
    if (data.MaxEnergy == 0) {
        auto& settings = rules_.tables.generalSettings.Value();
        data = {settings.InitialMaxEnergy, rules_.Now(), 0, settings.EnergyRecoverySeconds * Engine::ticksPerSecond, {}};
    }
    // Tests for the item, not its amount: a player who has spent all energy still holds the item
    // at 0 and must not be filled up. It follows the block above because it needs the maximum set
    // there.
    if (!rules_.inventory.HasItem(userData, EnergyId)) rules_.inventory.SetAmount(userData, EnergyId, data.MaxEnergy);
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Energy
