#include "backend_rules/ads_ladder/ads_ladder_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::AdsLadder {

AdsLadderService::AdsLadderService(BackendRules& rules) : rules_(rules) {}

}  // namespace Tarnwick::Pellaro::BackendLogic::AdsLadder
