#include "backend_rules/season_pass/season_pass_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::SeasonPass {

SeasonPassService::SeasonPassService(BackendRules& rules) : rules_(rules) {}
int SeasonPassService::GetPointsForResult(const UserDataResource&, BackendModel::MatchResult) const
{
    throw std::logic_error("the season pass rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::SeasonPass
