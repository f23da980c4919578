// What the ball, the goals and the walls do to the way of a figure.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

// To a loose ball, for the one in the team who is nearest to it.
class BoidHandleFreeBallAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleFreeBallAction, forceCase)
};

// To where a pass should be received.
struct BoidHandleAttractToPassAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// To the goal of the opponents.
class BoidHandleOppGoalAction : public CharacterAction {
public:
    void Act(Mind& mind) const override;

private:
    BoidForceCase forceCase{};

public:
    FIELDS(BoidHandleOppGoalAction, forceCase)
};

// Away from both goals, in which only goalkeepers have business.
struct BoidHandleAvoidGoalAction : CharacterAction {
    void Act(Mind& mind) const override;
};

// Away from the nearest wall, unless a loose ball lies there.
struct BoidHandleAvoidWallsAction : CharacterAction {
    void Act(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
