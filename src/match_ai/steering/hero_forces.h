// Where a hero runs while his team defends.
#pragma once
#include "match_ai/steering/characters_forces.h"
#include "match_ai/steering/position_forces.h"

namespace Tarnwick::Pellaro::Ingame {

// To an opponent with the ball whom nobody else is near, or to the one without it who is nearest to the own goal.
struct BoidHeroHandleDefenceAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

// To the opponents' hero while he has the ball.
struct BoidHeroHandleOppHeroWithBallAction : BoidHandleAttractToCharactersAction {
    void Act(Mind& mind) const override;
};

struct HeroHandleDefensePositionActionBase : BoidHandleTargetPositionActionBase {
    float ForceMultiplier(const Mind& mind) const override { return mind.variables.defenceStrategy.ForceMultiplier; }
};
struct HeroHandleBlockTheGoalPositionAction : HeroHandleDefensePositionActionBase {  // between the ball and his goal, or to a ball near it
    Engine::Vector3 GetPosition(Mind& mind) const override;
};
struct HeroHandleStayInAttackPositionAction : HeroHandleDefensePositionActionBase {  // somewhere before the other goal
    Engine::Vector3 GetPosition(Mind& mind) const override;
};

}  // namespace Tarnwick::Pellaro::Ingame
