#pragma once
#include "meta/economy/energy/energy_model.h"
#include "meta/game/backend_record.h"
#include "meta/game/time/time_facade.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Energy {

// Follows how energy is restored. The backend rules use the device's clock, which can be changed while the game runs, so each new time in
// their changes is replaced with the current time of the game's clock.
class EnergyHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::EnergyUserData> {
public:
    EnergyHandleBackendDataSystem(Backend::BackendFacade& backend, EnergyModel& model, const TimeFacade& time)
        : BackendRecordSystem(backend),
          model_(model),
          time_(time)
    {
    }

private:
    void Begin(const Data& whole) override { model_.EnergyData = last_ = whole.EnergyData; }
    void Take(const Data& changed) override
    {
        auto before = std::exchange(last_, changed.EnergyData);
        auto held = std::exchange(model_.EnergyData, changed.EnergyData);
        auto& energy = model_.EnergyData;
        auto now = time_.GetCurrentTicks();
        bool isNewUpdate = energy.LastEnergyRestoreInTimeUpdateTick != before.LastEnergyRestoreInTimeUpdateTick;
        energy.LastEnergyRestoreInTimeUpdateTick = isNewUpdate ? now : held.LastEnergyRestoreInTimeUpdateTick;
        auto& known = before.LastRvRefillTimeSpans;
        for (auto& refill : energy.LastRvRefillTimeSpans) {
            auto found = std::ranges::find(known, refill);
            refill = found == known.end() ? now : held.LastRvRefillTimeSpans[static_cast<std::size_t>(found - known.begin())];
        }
        if (isNewUpdate && energy.LastEnergyRestoreAmount > 0)
            model_.OnEnergyRestored.Fire(energy.LastEnergyRestoreAmount, EnergyModel::EnergyRestoredFromTimePassName);
    }

    EnergyModel& model_;
    const TimeFacade& time_;
    EnergyData last_;  // as the backend rules last set it, by their clock
};

}  // namespace Tarnwick::Pellaro::Energy
