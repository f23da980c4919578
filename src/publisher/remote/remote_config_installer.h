/*
 * Binds what the remote config module consists of and offers it to the scene through its facade.
 */
#pragma once
#include "publisher/remote/remote_config_facade.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::Pellaro::RemoteConfig {

class RemoteConfigInstaller : public SceneInstaller<RemoteConfigFacade, IRemoteSwitches> {
    void Install(Engine::Container& module) override
    {
        // Both services and the facade must get the same model: the services set the flags that
        // the facade reads.
        module.Bind<RemoteConfigModel>();
        module.Bind<AbRemoteConfigService>();
        module.Bind<RegularRemoteConfigService>();
    }

public:
    FIELDS_OF(SceneInstaller, RemoteConfigInstaller)
};

}  // namespace Tarnwick::Pellaro::RemoteConfig
