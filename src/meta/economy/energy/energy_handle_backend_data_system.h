#pragma once
#include "meta/economy/energy/energy_model.h"
#include "meta/game/backend_record.h"
#include "meta/game/time/time_facade.h"

namespace Tarnwick::Pellaro::Energy {

// Follows how energy comes back. The rules go by the device's clock, which can be changed while the game runs, so what they have just
// brought up to date counts from now on.
class EnergyHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::EnergyUserData> {
public:
    EnergyHandleBackendDataSystem(Backend::BackendFacade& backend, EnergyModel& model, const TimeFacade& time)
        : BackendRecordSystem(backend),
          model_(model),
          time_(time)
    {
    }

private:
    void Begin(const Data& whole) override
    {
        model_.EnergyData = whole.EnergyData;
        lastUpdate_ = whole.EnergyData.LastEnergyRestoreInTimeUpdateTick;
    }
    void Take(const Data& changed) override
    {
        auto& energy = changed.EnergyData;
        bool isNewUpdate = std::exchange(lastUpdate_, energy.LastEnergyRestoreInTimeUpdateTick) != energy.LastEnergyRestoreInTimeUpdateTick;
        auto updatedAt = isNewUpdate ? time_.GetCurrentTicks() : model_.EnergyData.LastEnergyRestoreInTimeUpdateTick;
        model_.EnergyData = energy;
        model_.EnergyData.LastEnergyRestoreInTimeUpdateTick = updatedAt;
        if (isNewUpdate && energy.LastEnergyRestoreAmount > 0)
            model_.OnEnergyRestored.Fire(energy.LastEnergyRestoreAmount, EnergyModel::EnergyRestoredFromTimePassName);
    }

    EnergyModel& model_;
    const TimeFacade& time_;
    Engine::Ticks lastUpdate_ = 0;  // by the rules' clock
};

}  // namespace Tarnwick::Pellaro::Energy
