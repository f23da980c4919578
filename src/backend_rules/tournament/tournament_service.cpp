#include "backend_rules/tournament/tournament_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Tournament {

TournamentService::TournamentService(BackendRules& rules) : rules_(rules) {}
int TournamentService::GetCurrentTournamentIndex(const UserDataResource&) const
{
    throw std::logic_error("the tournament rules are not written yet");
}
std::shared_ptr<BackendModel::Rewards::AllRewardsData>
TournamentService::HandleMatchResult(UserDataResource&, const BackendModel::Match::HandleResultParameters&)
{
    throw std::logic_error("the tournament rules are not written yet");
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Tournament
