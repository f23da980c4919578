#include "backend_rules/talents/talents_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::Talents {

TalentsService::TalentsService(BackendRules& rules) : rules_(rules) {}

}  // namespace Tarnwick::Pellaro::BackendLogic::Talents
