#include "backend_rules/double_rewards/double_rewards_service.h"

#include "backend_rules/backend_rules.h"

namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards {

DoubleRewardsService::DoubleRewardsService(BackendRules& rules) : rules_(rules) {}

}  // namespace Tarnwick::Pellaro::BackendLogic::DoubleRewards
