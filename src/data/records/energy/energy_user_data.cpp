/*
 * Restores energy by elapsed time, keeps a limited list of refill times and tells whether the
 * state changed. The calculation works on a copy and returns it together with the new amount. The
 * caller has to store both: without the new update time, the same period would be credited again
 * on the next call.
 */
#include "data/records/energy/energy_user_data.h"

#include "framework/log/log.h"

#include <algorithm>
#include <limits>
#include <utility>

namespace Tarnwick::BackendModel::Energy {

void EnergyData::SetLastUpdateWithPassedTime(Engine::Ticks lastUpdate, int restoredAmount, Engine::Ticks ticksLeftForNextRestore)
{
    LastEnergyRestoreInTimeUpdateTick = lastUpdate;
    LastEnergyRestoreAmount = restoredAmount;
    TicksLeftForNextRestore = ticksLeftForNextRestore;
}

void EnergyData::SetLastRvRefillTimespan(Engine::Ticks timespan, int maxEntries)
{
    auto& refills = LastRvRefillTimeSpans;
    refills.push_back(timespan);
    // The new entry is at the end, so the surplus is cut from the front. A `maxEntries` of 0 or
    // less empties the list.
    auto excess = std::ssize(refills) - std::max(maxEntries, 0);
    if (excess > 0) refills.erase(refills.begin(), refills.begin() + excess);
}

bool EnergyData::operator==(const EnergyData& other) const
{
    return MaxEnergy == other.MaxEnergy && LastEnergyRestoreInTimeUpdateTick == other.LastEnergyRestoreInTimeUpdateTick &&
           TicksLeftForNextRestore == other.TicksLeftForNextRestore && LastRvRefillTimeSpans == other.LastRvRefillTimeSpans;
}

EnergyUpdateData EnergyUserData::CreateEnergyDataWithAmountRestoredInTime(const Energy::EnergyData& energyData, int currentAmount,
                                                                          Engine::Ticks currentTicks, int secondsForRecovery)
{
    EnergyUpdateData update{energyData, currentAmount};
    auto period = secondsForRecovery * Engine::ticksPerSecond;
    if (period <= 0) {
        static bool isReported = false;
        if (!std::exchange(isReported, true)) Halvene::Log::Error("The time in which energy recovers must be positive; none is restored");
        // The update time stays as it was, so the time that has passed still counts once the
        // period is valid.
        return update;
    }
    // The device's clock may have been ahead when the data was last updated.
    auto elapsed = std::max<Engine::Ticks>(0, currentTicks - energyData.LastEnergyRestoreInTimeUpdateTick);
    // If the period has become shorter since the last update, the wait must not exceed the new
    // one.
    auto left = std::min(energyData.TicksLeftForNextRestore, period);
    if (elapsed < left) {
        // The wait shrinks as the update time moves on, so frequent calls lose nothing: 100 s left
        // become 60 s after 40 s.
        update.EnergyData.SetLastUpdateWithPassedTime(currentTicks, 0, left - elapsed);
        return update;
    }
    std::int64_t restored = 0;
    // Energy at or above the maximum gains nothing, and a surplus is kept rather than cut down.
    if (currentAmount < energyData.MaxEnergy) {
        // The first unit comes after `left`, the others after whole periods. With a period of 300
        // s, 100 s left and 750 s elapsed, 1 + 650 / 300 = 3 are restored. The remaining 50 s
        // count towards the next unit, which leaves 250 s.
        restored = 1 + (elapsed - left) / period;
        update.Amount = static_cast<int>(std::min<std::int64_t>(currentAmount + restored, energyData.MaxEnergy));
    }
    auto isFull = update.Amount >= energyData.MaxEnergy;
    auto restoredAmount = static_cast<int>(std::min<std::int64_t>(restored, std::numeric_limits<int>::max()));
    // At full energy the wait is reset to a whole period, so time spent full is not saved up for
    // later.
    update.EnergyData.SetLastUpdateWithPassedTime(currentTicks, restoredAmount, isFull ? period : period - (elapsed - left) % period);
    return update;
}

std::optional<EnergyUserData> EnergyUserData::CreateDiff(const EnergyUserData& previous) const
{
    // A change of LastEnergyRestoreAmount alone makes no diff, since the comparison ignores it.
    // Otherwise the whole record is returned, not just the changed fields.
    if (EnergyData == previous.EnergyData) return std::nullopt;
    return *this;
}

}  // namespace Tarnwick::BackendModel::Energy
