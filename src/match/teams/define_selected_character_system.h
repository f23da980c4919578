/*
 * Keeps the selection of both teams current by joining the Teams phase of the match steps. Each
 * step reads the input, the ball, the passes and the goals, and compares figures through
 * short-lived AthleteToBallRelation values. Only two things last from one step to the next: the
 * length of the touch, which both teams share, and the time of the last change for each team.
 */
#pragma once
#include "match/kicks/kick_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/teams/ingame_team_settings.h"
#include "match/teams/ingame_teams_facade.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Chooses the figure that each team steers: the one that has the ball, should receive it, or can reach it soonest.
class IngameTeamDefineSelectedCharacterSystem : public Engine::IInitializable {
public:
    IngameTeamDefineSelectedCharacterSystem(MatchTeams& teams, BallsFacade& balls, KickFacade& kicks, IngameGoalsFacade& goals,
                                            InputFacade& input, MatchSteps& steps, const IngameTeamSettings& settings);
    void Initialize() override { steps_.Join(MatchPhase::Teams, {this, &IngameTeamDefineSelectedCharacterSystem::Step}); }

private:
    struct AthleteToBallRelation {
        IngameCharacterFacade* athlete;
        // In seconds, including the wait until a lock or stun ends.
        float MoveToBallTime;
        float DistanceToGoalZ;  // to its own goal
        // Compares full distances, unlike DistanceToGoalZ, which measures along one axis.
        bool IsMemberCloserToGoalThanBall;
    };

    void Step(float seconds);
    IngameCharacterFacade* Choose(const MatchTeam& team, const IngameBallFacade* ball);
    IngameCharacterFacade* FindReceiver(const MatchTeam& team, const IngameBallFacade& ball) const;
    bool IsTapped(const MatchTeam& team) const;
    IngameCharacterFacade* FindSoonestAtBall(const MatchTeam& team, const IngameBallFacade& ball);
    AthleteToBallRelation GetRelation(IngameCharacterFacade& athlete, const IngameBallFacade& ball) const;
    bool IsWorthTheChange(const AthleteToBallRelation& best, const AthleteToBallRelation& other, double since, bool isSteered) const;

    MatchTeams& teams_;
    BallsFacade& balls_;
    KickFacade& kicks_;
    IngameGoalsFacade& goals_;
    InputFacade& input_;
    MatchSteps& steps_;
    const IngameTeamSettings& settings_;
    // In the time of steps_.Now(). The key is the address of the team's record, so the records
    // must not move.
    std::map<const MatchTeam*, double> lastTimeClosestToBallSelected_;
    // In seconds; 0 means that no finger is down.
    float touchDuration_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame
