#include "backend_rules/match/match_ai_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Match {

MatchAiService::MatchAiService(BackendRules& rules) : rules_(rules) {}
void MatchAiService::HandleMatchResult(UserDataResource&, const BackendModel::Match::HandleResultParameters&)
{
    throw std::logic_error("the difficulty rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
