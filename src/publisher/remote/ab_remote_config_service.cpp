/*
 * Holds the switches of the A/B tests and decides when they count as initialized. That happens
 * when results are applied or when the waiting time ends, whichever comes first; until a result
 * arrives, the model's defaults are returned.
 */
#include "publisher/remote/ab_remote_config_service.h"

#include "engine/flows/waits.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro::RemoteConfig {

using Halvene::Log;

Engine::Task<> AbRemoteConfigService::GiveUpInTime()
{
    constexpr float timeoutSeconds = 5;
    co_await Engine::Delay(timeoutSeconds);
    // The exchange sets the flag and tells whether it was set before. If Apply came first, there
    // is nothing to log.
    if (std::exchange(model_.AbRemoteConfigIsInitialized, true)) co_return;
    Log::Info("Remote config failed to initialize with the server data. It's ok if the player does not participate in any test");
}

void AbRemoteConfigService::Apply(const AbTests& tests)
{
    if (!tests.isSuccess) Log::Error("Remote config initialization resulted with failure. Exception text: " + tests.message);
    // A name that is no key, or a key without a default in the model, is skipped: results can
    // change switches but not add any.
    for (auto& [name, isOn] : tests.switches)
        if (auto key = Engine::EnumeratorNamed<RemoteConfigKeys>(name); key && model_.Switches.contains(*key)) model_.Switches[*key] = isOn;
    // This is also set after a failure, so that nobody waits for the rest of the time.
    model_.AbRemoteConfigIsInitialized = true;
}

bool AbRemoteConfigService::GetBoolValue(RemoteConfigKeys key, bool defaultValue) const
{
    auto found = model_.Switches.find(key);
    if (found != model_.Switches.end()) return found->second;
    Log::ErrorFormat("Remote config does not have a key: {0}", Engine::TextOf(key));
    return defaultValue;
}

}  // namespace Tarnwick::Pellaro::RemoteConfig
