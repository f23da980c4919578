/*
 * Puts the ball settings into the module's container, so that what is resolved there shares the
 * one instance the installer holds.
 */
#pragma once
#include "match/ball/balls_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class BallsInstaller : public SceneInstaller<BallsFacade> {
    void Install(Engine::Container& module) override { module.Bind<BallSettings>().FromInstance(_settings); }

    std::shared_ptr<BallSettings> _settings = std::make_shared<BallSettings>();

public:
    FIELDS_OF(SceneInstaller, BallsInstaller, _settings)
};

}  // namespace Tarnwick::Pellaro::Ingame
