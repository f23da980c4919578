/*
 * Binds the talents settings, the model that is built from them and the system that feeds it
 * backend data, beside the facade that is named as the base's template argument.
 */
#pragma once
#include "meta/player/talents/talents_facade.h"
#include "meta/player/talents/talents_handle_backend_data_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Talents {

class TalentsInstaller : public SceneInstaller<TalentsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<TalentsSettings>().FromInstance(_settings);
        module.Bind<TalentsModel>();
        module.Bind<TalentsHandleBackendDataSystem>();
    }

    std::shared_ptr<TalentsSettings> _settings;

public:
    FIELDS_OF(SceneInstaller, TalentsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Talents
