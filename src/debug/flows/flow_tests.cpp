/*
 * Plays the setups of a flow in order, logs their errors and sums them up in one result. A failed
 * task ends its own setup, while later setups still run.
 */
#include "debug/flows/flow_tests.h"

#include "engine/actions/at_end.h"
#include "engine/flows/waits.h"

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;

namespace {
// Takes the setup by value, so that the coroutine keeps its own copy over the waits.
Task<FlowTestResult> Run(FlowTestsSetup setup, CancellationToken cancellation)
{
    FlowTestResult result;
    co_await Engine::Delay(setup.InitialDelay(), cancellation);
    for (auto& task : setup.Tasks())
        if (!result.IsError()) co_await task->ExecuteAsync(result, cancellation);
    if (cancellation.IsCancelled()) result.AddLog({"The flow was cancelled"});
    co_return result;
}
}  // namespace

Task<bool> RunFlowTests(std::shared_ptr<FlowTestsConfig> config, CancellationToken cancellation)
{
    if (config->isTestRunning_) throw std::logic_error("this flow is running already");
    config->isTestRunning_ = true;
    // Clears the flag also when an exception ends the run; otherwise the flow could not start
    // again.
    Engine::AtEnd ended([&] { config->isTestRunning_ = false; });
    bool isError = false;
    // Loops over a copy, which stays valid if the setups change during a wait.
    for (auto& setup : std::vector(config->_setups)) {
        if (!setup.Enabled()) continue;
        auto result = co_await Run(setup, cancellation);
        for (auto& entry : result.Logs) Engine::Console::Error(entry.Log);
        isError |= result.IsError();
    }
    co_return !isError;
}

}  // namespace Tarnwick::Pellaro::FlowTests
