/*
 * Binds the settings object and the match modules that the minds of a scene share.
 */
#pragma once
#include "match_ai/minds/ai_management_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class AiManagementInstaller : public SceneInstaller<AiManagementFacade> {
    void Install(Engine::Container& module) override
    {
        // Tasks see the settings as read-only through MatchModules, while AiManagementFacade hands
        // them out for changes.
        module.Bind<AiGlobalSettings>().FromInstance(_globalSettings);
        module.Bind<MatchModules>();
    }

    std::shared_ptr<AiGlobalSettings> _globalSettings = std::make_shared<AiGlobalSettings>();

public:
    FIELDS_OF(SceneInstaller, AiManagementInstaller, _globalSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame
