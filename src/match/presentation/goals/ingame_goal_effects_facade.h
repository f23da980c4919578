// The show that follows a goal: the ball bursts, the pitch shakes, and whoever is knocked out falls over.
#pragma once
#include "match/presentation/goals/ingame_goal_effects_service.h"

namespace Tarnwick::Pellaro::Ingame::Presentation {

class IngameGoalEffectsFacade : public Engine::Kernel {
public:
    IngameGoalEffectsFacade(Engine::Container& module, IngameGoalEffectsService& service) : Kernel(module), service_(service) {}

    void PlayGoalEffects(const GoalData& goal, bool showKoEffect) { service_.PlayGoalEffects(goal, showKoEffect); }

private:
    IngameGoalEffectsService& service_;
};

}  // namespace Tarnwick::Pellaro::Ingame::Presentation
