// The league that the player is in: its bots, standings, end and rewards.
#pragma once
#include "backend_rules/calls/backend_response.h"
#include "backend_rules/player_state/player_store.h"
#include "data/records/league/league_messages.h"
#include "data/records/match/match_result.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::League {

class LeaguesService {
public:
    explicit LeaguesService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::League::RefreshLeagueStatusResponse> RefreshLeagueStatus();
    Backend::BackendResponse<> Debug_SetLeaguePoints(const BackendModel::League::SetLeaguePointsParameters& parameters);

    static int GetPointsForResult(BackendModel::MatchResult result);
    bool AreLeaguesUnlocked(const UserDataResource& userData) const;
    bool TryHaveUserInLeauge(UserDataResource& userData);  // puts the player into a league when that is due
    void HandleMatchResultInFakedLeague(UserDataResource& userData, BackendModel::MatchResult result);
    Backend::BackendResponse<BackendModel::League::RefreshLeagueStatusResponse> HandleMatchResult(UserDataResource& userData,
                                                                                                  BackendModel::MatchResult result);

private:
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::League
