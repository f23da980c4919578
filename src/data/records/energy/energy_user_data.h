// How energy is restored over time. The amount of energy itself is an item in the inventory.
#pragma once
#include "engine/description/fields.h"
#include "engine/time/clock.h"

#include <optional>
#include <vector>

namespace Tarnwick::BackendModel::Energy {

struct EnergyData {
    int MaxEnergy = 0;  // energy is restored up to this amount
    Engine::Ticks LastEnergyRestoreInTimeUpdateTick = 0;
    int LastEnergyRestoreAmount = 0;
    Engine::Ticks TicksLeftForNextRestore = 0;         // a duration, counted from the last update
    std::vector<Engine::Ticks> LastRvRefillTimeSpans;  // times of the latest refills by rewarded video, oldest first

    void SetLastUpdateWithPassedTime(Engine::Ticks lastUpdate, int restoredAmount, Engine::Ticks ticksLeftForNextRestore);
    void SetMax(int maxEnergy) { MaxEnergy = maxEnergy; }
    void SetLastRvRefillTimespan(Engine::Ticks timespan, int maxEntries);
    bool operator==(const EnergyData& other) const;  // ignores LastEnergyRestoreAmount
    FIELDS(EnergyData, MaxEnergy, LastEnergyRestoreInTimeUpdateTick, LastEnergyRestoreAmount, TicksLeftForNextRestore,
           LastRvRefillTimeSpans)
};

struct EnergyUpdateData {
    Energy::EnergyData EnergyData;
    int Amount = 0;  // of energy, after the update
};

struct EnergyUserData {
    Energy::EnergyData EnergyData;

    // Brings the data up to `currentTicks`, with the energy restored since the last update.
    static EnergyUpdateData CreateEnergyDataWithAmountRestoredInTime(const Energy::EnergyData& energyData, int currentAmount,
                                                                     Engine::Ticks currentTicks, int secondsForRecovery);
    std::optional<EnergyUserData> CreateDiff(const EnergyUserData& previous) const;
    FIELDS(EnergyUserData, EnergyData)
};

}  // namespace Tarnwick::BackendModel::Energy
