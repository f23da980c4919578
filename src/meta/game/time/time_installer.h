/*
 * Binds the model that TimeFacade reads and the two systems that write it, one at the login and
 * the other in every frame.
 */
#pragma once
#include "meta/game/time/time_facade.h"
#include "meta/game/time/time_systems.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro {

class TimeInstaller : public SceneInstaller<TimeFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<TimeModel>();
        module.Bind<TimeSetupTimeFromBackendSystem>();
        module.Bind<TimeObserveRealTimeDeltaSystem>();
    }

public:
    FIELDS_OF(SceneInstaller, TimeInstaller)
};

}  // namespace Tarnwick::Pellaro
