#include "backend_rules/leagues/leagues_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::League {

LeaguesService::LeaguesService(BackendRules& rules) : rules_(rules) {}
int LeaguesService::GetPointsForResult(BackendModel::MatchResult) { throw std::logic_error("the league rules are not written yet"); }
bool LeaguesService::AreLeaguesUnlocked(const UserDataResource&) const { throw std::logic_error("the league rules are not written yet"); }
bool LeaguesService::TryHaveUserInLeauge(UserDataResource&) { throw std::logic_error("the league rules are not written yet"); }
void LeaguesService::HandleMatchResultInFakedLeague(UserDataResource&, BackendModel::MatchResult)
{
    throw std::logic_error("the league rules are not written yet");
}
Backend::BackendResponse<BackendModel::League::RefreshLeagueStatusResponse> LeaguesService::HandleMatchResult(UserDataResource&,
                                                                                                              BackendModel::MatchResult)
{
    throw std::logic_error("the league rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::League
