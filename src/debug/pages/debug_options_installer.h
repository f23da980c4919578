/*
 * Binds what the tools need besides their facade: the model, which the facade's constructor takes,
 * and the panel, which takes the facade.
 */
#pragma once
#include "debug/pages/debug_options_facade.h"
#include "debug/pages/debug_panel.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::DebugOptions {

class DebugOptionsInstaller : public SceneInstaller<DebugOptionsFacade> {
    void Install(Engine::Container& module) override
    {
        module.Bind<DebugOptionsModel>();
        module.Bind<DebugPanel>();
    }

public:
    FIELDS_OF(SceneInstaller, DebugOptionsInstaller)
};

}  // namespace Tarnwick::Pellaro::DebugOptions
