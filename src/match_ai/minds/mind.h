// What a figure's mind remembers, and what it can see of the match. All of its tasks share this.
#pragma once
#include "match/character/ingame_characters_facade.h"
#include "match/kicks/kick_facade.h"
#include "match/pitch/goals/ingame_goals_facade.h"
#include "match/records/current_match.h"
#include "match_ai/balancing/ai_balancing_facade.h"
#include "match_ai/minds/ai_settings.h"
#include "match_ai/steering/steering_forces.h"
#include "match_ai/trees/tree_variables.h"
#include "toolkit/input/input_facade.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

// The modules of the match that tasks use.
struct MatchModules {
    MatchModules(const CurrentMatch& current, MatchSteps& steps, MatchTeams& teams, InputFacade& input, PitchFacade& pitch,
                 BallsFacade& balls, KickFacade& kicks, IngameGoalsFacade& goals, IngameCharactersFacade& characters,
                 const AiBalancingFacade& balancing, const AiGlobalSettings& settings, Engine::Lazy<IIngameStateFacade> state)
        : current(current),
          steps(steps),
          teams(teams),
          input(input),
          pitch(pitch),
          balls(balls),
          kicks(kicks),
          goals(goals),
          characters(characters),
          balancing(balancing),
          settings(settings),
          state(state)
    {
    }

    const CurrentMatch& current;
    MatchSteps& steps;
    MatchTeams& teams;
    InputFacade& input;
    PitchFacade& pitch;
    BallsFacade& balls;
    KickFacade& kicks;
    IngameGoalsFacade& goals;
    IngameCharactersFacade& characters;
    const AiBalancingFacade& balancing;
    const AiGlobalSettings& settings;
    Engine::Lazy<IIngameStateFacade> state;
};

// What a mind remembers as long as the pitch exists, whichever tree it runs. Times are those of the match's clock.
struct AiModel {
    const Ingame::AiConfig* AiConfig = nullptr;  // never null
    SteeringForces CurrentForces;
    SteeringForces LastForces;  // of this step, once they have been summed up

    Engine::Vector3 Input{0};  // the direction in which it was last told to run
    Engine::Vector3 InputVelocity{0};

    Engine::Vector3 DestinationPositionWithBall{0};
    CellAddress WithBallCell;
    Engine::Vector3 RandomOffsetFromAttackingPosition{0};  // from the place where it should be
    Engine::Vector3 RandomOffsetFromDefendingPosition{0};

    bool IsUnderPressure = false;  // while it has the ball
    double UnderPressureStartTime = 0;
    double UnderPressurePassDelay = 0;
    IngameCharacterFacade* BetterPassTarget = nullptr;
    bool WillPass = false;
    float NormalizedShotQuality = 0;  // from 0 to 1: how good a shot from here would be
    float PrevNormalizedShotQuality = 0;
    double LastShotTime = 0;
    double LastTackleTime = 0;
};

struct Mind {
    Mind(MatchModules& match, IngameCharacterFacade& character)
        : match(match),
          character(character),
          team(match.teams.Get(character.TeamData().ID)),
          opponents(match.teams.Opponent(character.TeamData().ID))
    {
    }

    double Now() const { return match.steps.Now(); }
    Engine::Random& Random() const { return match.steps.Random(); }
    Engine::Vector3 Position() const { return character.Position(); }
    IngameGoalFacade& OwnGoal() const { return match.goals.GetGoalForTeam(team.data.ID); }
    IngameGoalFacade& AttackedGoal() const { return match.goals.GetGoalForTeam(opponents.data.ID); }
    const PassData* PassToMe() const { return match.kicks.TryGetPassToActor(character.ActorId()); }  // on its way; or null
    float GetForceStrength(BoidForceCase forceCase, float distance) const
    {
        return model.AiConfig->GetForceData(forceCase).GetStrength(distance);
    }
    void PullTo(Engine::Vector3 place, BoidForceCase forceCase, float multiplier = 1)  // the distance determines how strongly
    {
        auto way = place - Position();
        float distance = glm::length(way);
        if (distance > 0) model.CurrentForces.Add(forceCase, way * (GetForceStrength(forceCase, distance) * multiplier / distance));
    }

    MatchModules& match;
    IngameCharacterFacade& character;
    MatchTeam& team;
    MatchTeam& opponents;
    AiModel model;
    TreeVariables variables;
};

}  // namespace Tarnwick::Pellaro::Ingame
