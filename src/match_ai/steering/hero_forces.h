// Where a hero runs while its team defends.
#pragma once
#include "match_ai/steering/characters_forces.h"
#include "match_ai/steering/position_forces.h"

namespace Tarnwick::Pellaro::Ingame {

// Towards the opponent with the ball if no teammate is near it, else towards the one without the ball that is nearest to the own goal.
struct BoidHeroHandleDefenceAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// Towards the opponents' hero while it has the ball.
struct BoidHeroHandleOppHeroWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

struct HeroHandleDefensePositionActionBase : BoidHandleTargetPositionActionBase {
    float ForceMultiplier(const Mind& mind) const override { return mind.variables.defenceStrategy.ForceMultiplier; }
};
struct HeroHandleBlockTheGoalPositionAction : HeroHandleDefensePositionActionBase {  // between the ball and its goal, or to a ball near it
    Engine::Vector3 GetPosition(Mind& mind) const override;
};
struct HeroHandleStayInAttackPositionAction : HeroHandleDefensePositionActionBase {  // somewhere in front of the other goal
    Engine::Vector3 GetPosition(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
