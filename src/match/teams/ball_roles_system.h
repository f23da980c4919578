#pragma once
#include "match/kicks/kick_facade.h"
#include "match/teams/ingame_teams_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Works out which team attacks, and who goes for a loose ball.
class IngameTeamBallRolesSystem : public Engine::IInitializable {
public:
    IngameTeamBallRolesSystem(MatchTeams& teams, BallsFacade& balls, KickFacade& kicks, MatchSteps& steps)
        : teams_(teams),
          balls_(balls),
          kicks_(kicks),
          steps_(steps)
    {
    }
    void Initialize() override { steps_.Join(MatchPhase::Teams, {this, &IngameTeamBallRolesSystem::Step}); }

private:
    void Step(float seconds);
    IngameCharacterFacade* FindClosestToBall(const MatchTeam& team, const IngameBallFacade& ball) const;
    bool ShouldTeamBeInAttackingState(const MatchTeam& team, const IngameBallFacade* ball);
    bool DidLoseBallWithinTime(const MatchTeam& team, float time) const { return steps_.Now() < team.lastTimeHadBall + time; }
    bool HasPassToTeam(const MatchTeam& team) const;

    MatchTeams& teams_;
    BallsFacade& balls_;
    KickFacade& kicks_;
    MatchSteps& steps_;
    float startDefenceAfterNotHavingBallDelay_ = 0;  // seconds; drawn once for all matches on this pitch, 0 until then
};

}  // namespace Tarnwick::Pellaro::Ingame
