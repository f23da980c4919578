/*
 * Decides when an exit is played and holds the flow that plays it. Each new goal is checked, and
 * one that qualifies starts the flow for the team that scored. Reset ends the flow, so that a
 * restarted match does not inherit a running exit.
 */
#pragma once
#include "engine/flows/latest_flow.h"
#include "match/flow/ingame_match_facade.h"
#include "match/records/match_restartable.h"
#include "match/show/camera/camera_facade.h"
#include "match/show/pitch/pitch_view.h"

namespace Tarnwick::Pellaro::Ingame {

// After a knock-out that leads to the next round, the winners run off the pitch, and the camera shows them leaving.
class MatchExitService : public MatchRestartable {
public:
    // Everything is kept by reference, so it has to outlive this service.
    MatchExitService(CurrentMatch& match, const IngameMatchFacade& rules, MatchTeams& teams, PitchFacade& pitch, const PitchView& view,
                     CameraFacade& camera, const Tournament::IIngameTournament& tournament)
        : MatchRestartable(match),
          rules_(rules),
          teams_(teams),
          pitch_(pitch),
          view_(view),
          camera_(camera),
          tournament_(tournament)
    {
    }

protected:
    void Begin() override { rules_.OnNewGoalData().Subscribe({this, &MatchExitService::Follow}); }
    void Reset() override { leaving_.End(); }  // they play again

private:
    void Follow(const GoalData& goal)
    {
        // All three conditions must hold. A knock-out goal by the rivals starts no exit, nor does
        // one in the final, after which there is no next round.
        bool doWinnersGoOn = goal.IsKo && teams_.Get(goal.ScoreTeam).data.IsPlayerTeam && !tournament_.IsCurrentRoundFinal();
        if (doWinnersGoOn) leaving_.Start(this, &MatchExitService::DoExitFlow, goal.ScoreTeam);
    }
    Engine::Task<> DoExitFlow(TeamId winners);
    Engine::Task<> RunOff(IngameCharacterFacade& winner, float side);

    const IngameMatchFacade& rules_;
    MatchTeams& teams_;
    PitchFacade& pitch_;
    const PitchView& view_;
    CameraFacade& camera_;
    const Tournament::IIngameTournament& tournament_;
    // Shared by Follow, which starts it, and Reset, which ends it.
    Engine::LatestFlow leaving_;
};

}  // namespace Tarnwick::Pellaro::Ingame
