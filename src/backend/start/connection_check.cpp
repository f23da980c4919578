#include "backend/start/connection_check.h"

#include "backend/start/connection_config.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/web/web_request.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Backend {

namespace {
Engine::Task<bool> IsReachable(std::string address)
{
    if (address.empty()) co_return true;  // it is on this device
    Halvene::Web::WebRequest probe(address);
    probe.timeout = probe.timeLimit = 5;
    co_return (co_await probe.Send()).success;
}
}  // namespace

Engine::Task<> BackendCheckConnectionSystem::KeepChecking()
{
    co_await WaitUntil([this] { return model_.IsBackendReady.Value(); }, {});
    auto settings = Halvene::Core::Config().GetDeserializedPropertyTree<ConnectionConfigNode>(ConnectionConfigNode::ConfigKey);
    for (;;) {
        SetSafely(model_.IsCheckingConnection, true);
        bool isReachable = co_await IsReachable(settings->probeAddress);
        SetSafely(model_.HasConnection, isReachable);
        SetSafely(model_.IsCheckingConnection, false);
        co_await Engine::Delay(std::max(settings->secondsBetweenProbes, 0.1f));
    }
}

}  // namespace Tarnwick::Backend
