// Binds what all modules of a match share: steps and teams. In the scene it comes right after the input, which it reapplies in each step.
#pragma once
#include "engine/objects/component_class.h"
#include "engine/scenes/scene_installer.h"
#include "match/records/match_steps.h"
#include "match/records/match_teams.h"
#include "toolkit/input/input_facade.h"

namespace Tarnwick::Pellaro::Ingame {

// Steers again in each step, so that a figure selected in it already runs where the finger points.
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
