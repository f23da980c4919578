// The player's current tournament, and the rewards of its rounds.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/match/match_messages.h"
#include "data/records/tournament/tournament_balancing.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Tournament {

class TournamentService {
public:
    explicit TournamentService(BackendRules& rules);

    int GetCurrentTournamentIndex(const UserDataResource& userData) const;  // -1 if it is not in the table
    // Returns what the match has given. The bundle is also among the player's last rewards.
    std::shared_ptr<BackendModel::Rewards::AllRewardsData> HandleMatchResult(UserDataResource& userData,
                                                                             const BackendModel::Match::HandleResultParameters& parameters);

private:
    using Bundle = std::shared_ptr<BackendModel::Rewards::AllRewardsData>;
    using Round = BackendModel::Tournament::TournamentMatchBalance;

    void OnUserLogged(UserDataResource& userData);
    const std::string& FindTournamentToGoOn(const UserDataResource& userData) const;
    void ProvideRewards(UserDataResource& userData, const Round& round, BackendModel::MatchResult result, const Bundle& given);
    void HandleFinishedTournamentForTutorial(UserDataResource& userData, const Bundle& given);
    void DefineNextTournamentForUser(UserDataResource& userData);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Tournament
