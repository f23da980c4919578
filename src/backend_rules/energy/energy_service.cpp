#include "backend_rules/energy/energy_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Energy {

EnergyService::EnergyService(BackendRules& rules) : rules_(rules) {}
void EnergyService::HandleEnergyRestoreInTime(UserDataResource&) { throw std::logic_error("the energy rules are not written yet"); }
void EnergyService::ConsumeEnergyItem(UserDataResource&, int) { throw std::logic_error("the energy rules are not written yet"); }

}  // namespace Tarnwick::Pellaro::BackendLogic::Energy
