/*
 * Once the backend is ready, publishes over and over whether there is a connection and whether a
 * probe is under way. An empty probe address counts as connected without a request.
 */
#include "backend/start/connection_check.h"

#include "backend/start/connection_config.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/web/probe.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Backend {

Engine::Task<> BackendCheckConnectionSystem::KeepChecking()
{
    co_await WaitUntil([this] { return model_.IsBackendReady.Value(); }, {});
    auto settings = Halvene::Core::Config().GetDeserializedPropertyTree<ConnectionConfigNode>(ConnectionConfigNode::ConfigKey);
    for (;;) {
        SetSafely(model_.IsCheckingConnection, true);
        bool isReachable = settings->probeAddress.empty() || co_await Halvene::Web::IsReachable(settings->probeAddress);
        SetSafely(model_.HasConnection, isReachable);
        SetSafely(model_.IsCheckingConnection, false);
        // The floor of 0.1 seconds keeps a configured pause of 0 or less from making this endless
        // loop probe without a break.
        co_await Engine::Delay(std::max(settings->secondsBetweenProbes, 0.1f));
    }
}

}  // namespace Tarnwick::Backend
