// What all modules of a match share: its steps and its teams. It stands right after the touch, which it hands on within each step.
#pragma once
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "match/records/match_steps.h"
#include "match/records/match_teams.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// A character that is given to the finger in a step already runs where the finger points.
class TouchStep : public Engine::IInitializable {
public:
    TouchStep(MatchSteps& steps, InputFacade& input) : steps_(steps), input_(input) {}
    void Initialize() override { steps_.Join(MatchPhase::Touch, {this, &TouchStep::Steer}); }

private:
    void Steer(float) { input_.SteerAgain(); }

    MatchSteps& steps_;
    InputFacade& input_;
};

class MatchStepsInstaller : public Engine::Component, public Engine::ISceneInstaller {
public:
    void InstallBindings(Engine::Container& container) override
    {
        container.Bind<MatchSteps>();
        container.Bind<MatchTeams>();
        container.Bind<TouchStep>();
    }
    FIELDS(MatchStepsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
