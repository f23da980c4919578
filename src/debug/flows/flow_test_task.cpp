/*
 * Runs a single step of a flow, turning its exceptions into log entries, and offers steps a way to
 * wait for a condition.
 */
#include "debug/flows/flow_test_task.h"

#include "engine/flows/waits.h"
#include "engine/time/clock.h"

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;

Task<> FlowTestTaskBase::ExecuteAsync(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    if (cancellation.IsCancelled()) co_return;
    try {
        co_await Run(timeout, result, cancellation);
    } catch (...) {
        result.AddLog(LogError(Engine::DescribeError(std::current_exception())));
    }
}

Task<bool> FlowTestTaskBase::WaitUntil(std::function<bool()> condition, float timeout, FlowTestResult& result,
                                       CancellationToken cancellation) const
{
    for (; !cancellation.IsCancelled(); timeout -= Engine::Clock::Current().UnscaledDelta()) {
        // Checked before the time, so that even a timeout of 0 allows one check and a success in
        // the last frame still counts.
        if (condition()) co_return true;
        if (timeout <= 0) {
            result.AddLog({TestId() + " Task timed out"});
            break;
        }
        co_await Engine::NextFrame{};
    }
    co_return false;
}

}  // namespace Tarnwick::Pellaro::FlowTests
