#pragma once
#include "data/records/energy/energy_user_data.h"
#include "toolkit/observable/observable_event.h"

namespace Tarnwick::Pellaro::Energy {

using BackendModel::Energy::EnergyData;

struct EnergyModel {
    Energy::EnergyData EnergyData;  // as the backend rules last set it, but with times by the game's clock
    ObservableEvent<int, std::string> OnEnergyRestored;

    static constexpr char EnergyRestoredFromRvName[] = "RvRestore";
    static constexpr char EnergyRestoredFromTimePassName[] = "TimeRestore";
};

}  // namespace Tarnwick::Pellaro::Energy
