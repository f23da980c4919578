// The state of a running match. Only its own module writes it; everybody else uses IngameMatchFacade. It lives as long as the pitch, and
// Reset prepares it for the next match of a cup.
#pragma once
#include "engine/log/guard.h"
#include "match/flow/ingame_stats.h"
#include "match/records/ingame_state.h"
#include "meta/game/general_constants.h"
#include "toolkit/observable/set_safely.h"

#include <array>
#include <vector>

namespace Tarnwick::Pellaro::Ingame {

struct ShotRecoveryData {
    Engine::Vector3 Position{0};  // where the shot was taken
    int Health = 0;
};

struct IngameMatchModel {
    struct Team {
        TeamId ID;
        IngameTeamHealthData Health{0};
        std::vector<GoalData> GoalsData{};  // scored by this team
    };
    std::array<Team, 2> Teams{Team{TeamId::TeamA}, Team{TeamId::TeamB}};  // the player's first
    ObservableProperty<TeamId> CurrentlyWinningTeam;                      // None: both have the same health
    ObservableEvent<TeamId> OnHealthCreated;
    ObservableEvent<TeamId> OnScored;
    ObservableEvent<GoalData> OnNewGoalData;           // after OnScored
    ObservableEvent<ShotRecoveryData> OnShotRecovery;  // a shot has restored health
    double LastScoringTime = 0;                        // by the match's clock; until the first goal, when the match began

    ObservableProperty<float> DurationLeft{IngameConstants::MatchDuration};  // of regular or extra time
    ObservableProperty<float> TotalTimePassed;                               // regular and extra time together
    float LastKickOffTime = 0;                                               // TotalTimePassed at that moment
    ObservableProperty<bool> IsGameStarted;                                  // since the first kick-off on this pitch
    ObservableProperty<bool> IsGameInProgress;                               // from a kick-off to the next goal or whistle
    ObservableProperty<bool> IsRegularTimeFinished;
    ObservableProperty<bool> IsExtraTimeStarted;
    ObservableProperty<bool> IsGameFinished;  // the result is final
    bool IsWalkover = false;                  // somebody has given up
    Ingame::IngameStats IngameStats;

    Team& Get(TeamId team) { return team == TeamId::TeamA ? Teams[0] : Teams[1]; }
    Team& Opponent(TeamId team) { return team == TeamId::TeamA ? Teams[1] : Teams[0]; }
    bool IsAnybodyKnockedOut() const
    {
        return std::ranges::any_of(Teams, [](auto& team) { return team.Health.CurrentHealth().Value() < 1; });
    }
    // An error in a subscriber does not stop the match.
    template <class T> static void Fire(ObservableEvent<T>& event, const T& what)
    {
        Engine::Guarded([&] { event.Fire(what); });
    }
    void Reset(double now);
};

inline void IngameMatchModel::Reset(double now)
{
    for (auto& team : Teams) team.GoalsData.clear();
    LastScoringTime = now;
    LastKickOffTime = 0;
    IngameStats.Clear();
    IsWalkover = false;
    SetSafely(IsGameInProgress, false);
    SetSafely(IsExtraTimeStarted, false);
    SetSafely(IsRegularTimeFinished, false);
    SetSafely(IsGameFinished, false);
    SetSafely(DurationLeft, IngameConstants::MatchDuration);
    SetSafely(TotalTimePassed, 0);
}

}  // namespace Tarnwick::Pellaro::Ingame
