/*
 * Binds the goals' settings and systems in the scene's container, the settings as a ready
 * instance.
 */
#pragma once
#include "match/pitch/goals/goal_systems.h"
#include "match/pitch/goals/ingame_goal_set_kickable_target_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalsInstaller : public SceneInstaller<IngameGoalsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<IngameGoalSettings>().FromInstance(_settings);
        // Eager because its constructor is its whole work: it must be built even if nobody asks
        // for it.
        module.Bind<IngameGoalRegisterKickTargetSystem>().Eager();
        module.Bind<IngameGoalSetKickableTargetSystem>();
        module.Bind<IngameGoalNotifyScoredSystem>();
        module.Bind<IngameGoalObserveBallsInInterventionZoneSystem>();
    }

    // The bound object itself, also listed in the fields below, so users of the settings get the
    // values set here.
    std::shared_ptr<IngameGoalSettings> _settings = std::make_shared<IngameGoalSettings>();

public:
    FIELDS_OF(SceneInstaller, IngameGoalsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Ingame
