/*
 * Declares the reader of the remote texts, which shares the model's initialization flag with the
 * facade.
 */
#pragma once
#include "engine/container/hooks.h"
#include "publisher/remote/remote_config_model.h"

#include <string>

namespace Tarnwick::Pellaro::RemoteConfig {

// The texts that the publisher has set for all players.
class RegularRemoteConfigService : public Engine::IInitializable {
public:
    explicit RegularRemoteConfigService(RemoteConfigModel& model) : model_(model) {}
    // Only allows reading and does not wait for a fetch. Until the values arrive, callers get
    // their defaults.
    void Initialize() override { model_.RemoteConfigIsInitialized = true; }
    std::string GetStringValue(RemoteConfigKeys key, const std::string& defaultValue) const;
    bool GetBoolValue(RemoteConfigKeys key, bool defaultValue) const;

private:
    // Null means that the caller's default applies.
    const std::string* Find(RemoteConfigKeys key) const;
    RemoteConfigModel& model_;
};

}  // namespace Tarnwick::Pellaro::RemoteConfig
