/*
 * Answers how much energy the player has and refills it for a watched video. The amount is not
 * counted up by a timer here: each call works it out from the stored record, the inventory and the
 * game's clock. A refill plays the video, calls the backend, and then reports the difference
 * between two such amounts.
 */
#include "meta/economy/energy/energy_facade.h"

#include "data/records/energy/energy_messages.h"
#include "data/records/general/request_parameters.h"
#include "data/records/inventory/inventory_user_data.h"
#include "meta/economy/purchase_flow.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Energy {

using BackendModel::Energy::EnergyUserData;

EnergyUpdateData EnergyFacade::GetEnergyUpdateData() const
{
    int amount = inventory_.TryGetInventoryItem(BackendModel::Inventory::InventoryConstants::EnergyId)->Amount();
    return EnergyUserData::CreateEnergyDataWithAmountRestoredInTime(model_.EnergyData, amount, time_.GetCurrentTicks(),
                                                                    settings_->EnergyRecoverySeconds);
}

bool EnergyFacade::HasEnoughEnergyForIngame() const
{
    return GetEnergyUpdateData().Amount >= tournaments_.GetTournamentToPlayBalancing().EnergyCost;
}

int EnergyFacade::CountUsagesInCurrentDay() const
{
    // Whole day numbers are compared, so the count starts anew at midnight of the game's clock,
    // not 24 hours after a refill: one at 23:50 no longer counts at 00:10.
    auto today = time_.GetCurrentTicks() / Engine::ticksPerDay;
    return static_cast<int>(std::ranges::count(model_.EnergyData.LastRvRefillTimeSpans, today,
                                               [](Engine::Ticks refill) { return refill / Engine::ticksPerDay; }));
}

Engine::Task<bool> EnergyFacade::TryRefillForRv()
{
    // Other code can run while this task waits below, so a second call may arrive before the first
    // has ended.
    if (isRefilling_) co_return false;
    Inventory::Ongoing refilling(isRefilling_);
    // The backend is checked first, so that no video is played when the refill could not follow.
    if (!Inventory::CanReach(backend_) || !co_await videos_.TryPlayRewardedVideoAsync("rv_energy_refill", true)) co_return false;
    // Measured after the video, so that energy restored by time while it played is not reported as
    // part of the refill.
    int before = GetEnergyUpdateData().Amount;
    auto answer = co_await backend_.CallMethod(BackendModel::Energy::EnergyConstants::EnergyHandleRefillMethodName,
                                               BackendModel::EmptyParameters(), Backend::BackendCallLockUiType::Visible);
    if (!Inventory::Succeeded(answer, backend_)) co_return false;
    int restored = GetEnergyUpdateData().Amount - before;
    Engine::Guarded([&] { model_.OnEnergyRestored.Fire(restored, EnergyModel::EnergyRestoredFromRvName); });
    co_return true;
}

}  // namespace Tarnwick::Pellaro::Energy
