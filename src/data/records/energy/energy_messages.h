// Backend function of the energy: it takes no parameters and answers nothing.
#pragma once

namespace Tarnwick::BackendModel::Energy::EnergyConstants {

inline constexpr char EnergyHandleRefillMethodName[] = "EnergyHandleRefill";

}  // namespace Tarnwick::BackendModel::Energy::EnergyConstants
