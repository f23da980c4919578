/*
 * Waits for the backend, then starts the analytics SDK with the player's identity, level and
 * switch defaults, and hands the tests it returns to the remote configuration.
 */
#include "publisher/analytics/analytics_initialize_system.h"

#include "framework/core/core.h"
#include "publisher/analytics/analytics_sdk.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Analytics {

using Halvene::Core;

Engine::Task<> AnalyticsInitializeSystem::StartWhenPlayerIsKnown()
{
    // The player's identifier and level are read below, so nothing may be read from the backend
    // before this wait ends.
    co_await WaitUntil([this] { return backend_.IsBackendReady().Value(); }, {});
    auto* sdk = Core::GetService<IAnalyticsSdk>();
    if (!sdk) co_return;
    // The saved level is one lower than the level the SDK expects, so a saved 0 is sent as 1.
    AnalyticsStart start{
        .applicationKey = Core::Config().GetDeserializedPropertyTree<AnalyticsConfigNode>(AnalyticsConfigNode::ConfigKey)->applicationKey,
        .userIdentifier = backend_.PlayerId(),
        .level = backend_.UserData().Value()->PlayerUserData->Level + 1,
        .remoteConfigWaiting = settings_.RemoteConfigWaiting,
        .groupDefinitionWaiting = settings_.GroupDefinitionWaiting};
    for (auto& [key, isOn] : remoteConfig_.Switches()) start.defaults.emplace(Engine::NameOf(key), isOn);
    remoteConfig_.Apply(co_await sdk->StartWithAbTests(std::move(start)));
}

}  // namespace Tarnwick::Pellaro::Analytics
