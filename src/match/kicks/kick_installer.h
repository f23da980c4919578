/*
 * Binds the shot service for the scene's kicks, together with the shooting settings as one
 * ready-made instance, which is also the field listed below, so both refer to the same object.
 */
#pragma once
#include "match/kicks/kick_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class KickInstaller : public SceneInstaller<KickFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<IngameShotService>();
        module.Bind<ShootingSettings>().FromInstance(_shootingSettings);
    }

    std::shared_ptr<ShootingSettings> _shootingSettings = std::make_shared<ShootingSettings>();

public:
    FIELDS_OF(SceneInstaller, KickInstaller, _shootingSettings)
};

}  // namespace Tarnwick::Pellaro::Ingame
