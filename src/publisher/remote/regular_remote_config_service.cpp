/*
 * Looks up remote texts by the name of their key and falls back to the caller's default. Both
 * getters go through Find, which returns null if the model is not yet initialized, the service is
 * missing or the key is absent.
 */
#include "publisher/remote/regular_remote_config_service.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/remote/firebase_remote_config_service.h"

namespace Tarnwick::Pellaro::RemoteConfig {

const std::string* RegularRemoteConfigService::Find(RemoteConfigKeys key) const
{
    auto name = Engine::TextOf(key);
    if (!model_.RemoteConfigIsInitialized)
        Halvene::Log::ErrorFormat("Remote config is not yet initialized, but you are trying to access value: {0}", name);
    auto* service = Halvene::Core::GetService<Halvene::Firebase::FirebaseRemoteConfigService>();
    if (!service || !model_.RemoteConfigIsInitialized) return nullptr;
    auto value = service->RemoteConfig().find(name);
    // Points into the service's map, so it must be used at once and not kept across a fetch.
    return value == service->RemoteConfig().end() ? nullptr : &value->second;
}

std::string RegularRemoteConfigService::GetStringValue(RemoteConfigKeys key, const std::string& defaultValue) const
{
    auto* value = Find(key);
    return value ? *value : defaultValue;
}

bool RegularRemoteConfigService::GetBoolValue(RemoteConfigKeys key, bool defaultValue) const
{
    auto* value = Find(key);
    // Only the exact text "TRUE" is true. A value such as "true" or "1" gives false, not the
    // default.
    return value ? *value == "TRUE" : defaultValue;
}

}  // namespace Tarnwick::Pellaro::RemoteConfig
