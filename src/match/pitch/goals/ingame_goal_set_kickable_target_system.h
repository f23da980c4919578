// While a figure aims at a goal, moves the target of shots along its line: to where the figure looks or the player's finger pulls it.
#pragma once
#include "match/pitch/goals/ingame_goals_facade.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalSetKickableTargetSystem : public Engine::IInitializable {
public:
    IngameGoalSetKickableTargetSystem(IngameGoalsFacade& goals, MatchSteps& steps, InputFacade& input, const IngameGoalSettings& settings);
    void Initialize() override { steps_.Join(MatchPhase::Goals, {this, &IngameGoalSetKickableTargetSystem::Step}); }

private:
    struct Aim {
        float place = 0;  // 0 to 1 between the ends
        float speed = 0;
        bool isNew = true;
    };
    void Step(float seconds);
    void Follow(const IngameCharacterFacade& targeter, const IngameGoalFacade& goal, Aim& aim, float seconds) const;
    Engine::Vector3 GetAimDirection(const IngameCharacterFacade& targeter) const;

    IngameGoalsFacade& goals_;
    MatchSteps& steps_;
    InputFacade& input_;
    const IngameGoalSettings& settings_;
    std::array<Aim, 2> aims_;  // one for each goal
};

}  // namespace Tarnwick::Pellaro::Ingame
