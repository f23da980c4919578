/*
 * Runs tasks one after another by awaiting each in turn with the same result and cancellation. The
 * timeout is passed on whole to each step, not shared out between them. A group takes its steps
 * from its field; the other two sequences build theirs on the spot.
 */
#include "debug/flows/sequences.h"

#include "debug/flows/match_tasks.h"
#include "debug/flows/waits.h"

namespace Tarnwick::Pellaro::FlowTests {

using Engine::CancellationToken;
using Engine::Task;

Task<> FlowTestGroup::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    for (auto& task : _group) {
        co_await task->ExecuteAsync(timeout, result, cancellation);
        if (result.IsError()) co_return;
    }
}

Task<> AfterGoalSequenceTask::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    WaitForSecondsTask pause;
    // The next wait is over at once if no animation is playing, so this gives one time to begin.
    co_await pause.WithTime(0.2f).ExecuteAsync(timeout, result, cancellation);
    co_await WaitForGoalAnimationFinishTask().ExecuteAsync(timeout, result, cancellation);
    co_await WaitForFadeOutTask().ExecuteAsync(timeout, result, cancellation);
    co_await pause.WithTime(1).ExecuteAsync(timeout, result, cancellation);
}

Task<> DoTutorialGoalFlowTask::Run(float timeout, FlowTestResult& result, CancellationToken cancellation) const
{
    co_await RunTowardsGoalTask().ExecuteAsync(timeout, result, cancellation);
    co_await InputFireActionTask().ExecuteAsync(timeout, result, cancellation);
    // Time for the shot to lead to an animation, which the next wait would otherwise miss.
    co_await WaitForSecondsTask().WithTime(3).ExecuteAsync(timeout, result, cancellation);
    co_await WaitForGoalAnimationFinishTask().ExecuteAsync(timeout, result, cancellation);
}

}  // namespace Tarnwick::Pellaro::FlowTests
