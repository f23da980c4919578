#include "backend_rules/match/match_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::Match {

MatchService::MatchService(BackendRules& rules) : rules_(rules) {}

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
