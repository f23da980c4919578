#pragma once
#include "tests/toolkit/counters/counters_facade.h"
#include "tests/toolkit/counters/counters_restore_system.h"
#include "tests/toolkit/counters/counters_total_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::Counters {

// A component in the scene that lists the parts of the module.
class CountersInstaller : public SceneInstaller<CountersFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<CountersModel>();
        module.Bind<CounterFactory>();
        module.Bind<CountersService>();
        module.Bind<CountersTotalSystem>();  // systems are initialized in this order
        module.Bind<CountersRestoreSystem>();
    }
};

}  // namespace Tarnwick::Pellaro::Counters
