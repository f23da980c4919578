// Gives access to switches and texts that can be changed without a new version of the game.
//
//     if (remoteConfig.GetAbBoolValue(RemoteConfigKeys::OneLifeMode, false)) …
//     remoteConfig.GetStringValue(RemoteConfigKeys::SafeModeVersion, "0");
#pragma once
#include "engine/container/kernel.h"
#include "publisher/remote/ab_remote_config_service.h"
#include "publisher/remote/regular_remote_config_service.h"

namespace Tarnwick::Pellaro::RemoteConfig {

class RemoteConfigFacade final : public Engine::Kernel, public IRemoteSwitches {
public:
    RemoteConfigFacade(Engine::Container& module, const RemoteConfigModel& model, AbRemoteConfigService& switches,
                       const RegularRemoteConfigService& texts)
        : Kernel(module),
          model_(model),
          switches_(switches),
          texts_(texts)
    {
    }

    bool IsInitialized() const override { return model_.RemoteConfigIsInitialized && model_.AbRemoteConfigIsInitialized; }
    bool GetAbBoolValue(RemoteConfigKeys key, bool defaultValue) const override { return switches_.GetBoolValue(key, defaultValue); }
    std::string GetStringValue(RemoteConfigKeys key, const std::string& defaultValue) const
    {
        return texts_.GetStringValue(key, defaultValue);
    }

    // For the analytics, which run the tests: they read the switches and apply the results.
    const std::map<RemoteConfigKeys, bool>& Switches() const { return model_.Switches; }
    void Apply(const AbTests& tests) { switches_.Apply(tests); }

private:
    const RemoteConfigModel& model_;
    AbRemoteConfigService& switches_;
    const RegularRemoteConfigService& texts_;
};

}  // namespace Tarnwick::Pellaro::RemoteConfig
