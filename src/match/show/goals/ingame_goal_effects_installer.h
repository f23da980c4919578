/*
 * Binds the two settings objects that the constructor of IngameGoalEffectsFacade takes, so that
 * the container can build it.
 */
#pragma once
#include "match/show/goals/ingame_goal_effects_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class IngameGoalEffectsInstaller : public SceneInstaller<IngameGoalEffectsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<MatchGoalFlowsSettings>().FromInstance(_settings);
        module.Bind<ShotSettingsCatalog>().FromInstance(_shots);
    }

    // Both pointers start out null and have to be filled before Install binds them.
    std::shared_ptr<MatchGoalFlowsSettings> _settings;
    std::shared_ptr<ShotSettingsCatalog> _shots;

public:
    FIELDS_OF(SceneInstaller, IngameGoalEffectsInstaller, _settings, _shots)
};

}  // namespace Tarnwick::Pellaro::Ingame
