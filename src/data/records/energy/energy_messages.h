// Backend function of the energy. It takes no parameters and returns no data.
#pragma once

namespace Tarnwick::BackendModel::Energy::EnergyConstants {

inline constexpr char EnergyHandleRefillMethodName[] = "EnergyHandleRefill";

}  // namespace Tarnwick::BackendModel::Energy::EnergyConstants
