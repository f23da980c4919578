// How the ball, the goals and the walls influence where a figure runs.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// Towards a loose ball, for the team's figure nearest to it.
class BoidHandleFreeBallAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleFreeBallAction, forceCase)
};

// Towards the place where a pass should be received.
struct BoidHandleAttractToPassAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Towards the opponents' goal.
class BoidHandleOppGoalAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleOppGoalAction, forceCase)
};

// Away from both goals, which are left to the goalkeepers.
struct BoidHandleAvoidGoalAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Away from the nearest wall, unless the figure is after a loose ball.
struct BoidHandleAvoidWallsAction : CharacterAction {
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
