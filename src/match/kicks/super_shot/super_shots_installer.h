/*
 * Installs the SuperShotsFacade for the scene along with the systems that set up, charge and stop
 * super shots; it adds no fields of its own.
 */
#pragma once
#include "match/kicks/super_shot/super_shot_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Ingame {

class SuperShotsInstaller : public SceneInstaller<SuperShotsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<SuperShotsInitializeSystem>();
        module.Bind<SuperShotsCalculateProgressSystem>();
        module.Bind<SuperShotsStopSystem>();
    }

public:
    FIELDS_OF(SceneInstaller, SuperShotsInstaller)
};

}  // namespace Tarnwick::Pellaro::Ingame
