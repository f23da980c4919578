// The player's current league: its bots, standings, end and rewards.
#pragma once
#include "backend_rules/leagues/shared_leagues.h"
#include "data/records/league/league_messages.h"
#include "data/records/match/match_result.h"

namespace Tarnwick::Pellaro::BackendLogic::League {

// Keeps the player in a league at all times once leagues are unlocked. Its methods change the user
// data that they are given, and the caller is responsible for having it saved; only
// RefreshLeagueStatus and the debug function open the user data themselves.
class LeaguesService {
public:
    explicit LeaguesService(BackendRules& rules);

    static int GetPointsForResult(BackendModel::MatchResult result);
    bool AreLeaguesUnlocked(const UserDataResource& userData) const;
    bool TryHaveUserInLeauge(UserDataResource& userData);  // puts the player into a league if that is due
    // Does nothing for a player in a shared league, so it can be called without checking the kind
    // first.
    void HandleMatchResultInFakedLeague(UserDataResource& userData, BackendModel::MatchResult result);
    // Credits the result to a shared league, and ends the player's league when it is over.
    BackendResponse<BackendModel::League::RefreshLeagueStatusResponse> HandleMatchResult(UserDataResource& userData,
                                                                                         BackendModel::MatchResult result);

private:
    using Status = BackendModel::League::RefreshLeagueStatusResponse;

    void OnUserLogged(UserDataResource& userData);
    BackendResponse<Status> RefreshLeagueStatus();
    BackendResponse<> Debug_SetLeaguePoints(const BackendModel::League::SetLeaguePointsParameters& parameters);
    // Works for shared leagues only and returns an error for a faked one.
    BackendResponse<> SetLeaguePoints(UserDataResource& userData, int amount);

    BackendResponse<BackendModel::League::LeagueStatusData> DefineLeagueForUser(UserDataResource& userData);
    BackendResponse<Status> ProcessUserInLeague(UserDataResource& userData);
    // `league` may be part of `userData` and is then replaced when the next league starts.
    BackendResponse<Status> ProcessLeague(UserDataResource& userData, BackendModel::League::LeagueData& league);
    BackendResponse<Status> StartNextLeague(UserDataResource& userData, std::optional<BackendModel::League::LeagueResultData> lastResult);
    // Returns nothing while the league is still running; otherwise it grants the rewards and
    // records the finished league, so it must run once per league.
    std::optional<BackendModel::League::LeagueResultData>
    TryFinishLeagueForUser(UserDataResource& userData, const BackendModel::League::LeagueData& league, int points);
    void IncrementLeagueForUser(UserDataResource& userData);
    BackendModel::League::LeagueStatusData GetStatus(const BackendModel::League::LeagueData& league, const std::string& userId,
                                                     int points) const;

    BackendRules& rules_;
    // Reads and writes league documents; it stores no league between calls.
    const SharedLeagues sharedLeagues_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::League
