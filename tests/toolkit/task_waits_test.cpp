/*
 * Checks when awaited tasks end, with time moved by hand through Pass. The table cases measure how
 * long each kind of wait takes, then begin it again and cancel it. The other tests look at how
 * often a condition is asked, at callbacks, and at delayed calls tied to an owner. Cancellation
 * goes through the one source in the fixture and cannot be undone, so each test cancels as a late
 * step.
 */
#include "tests/support/world.h"
#include "toolkit/waits/task_waits.h"

using namespace Tarnwick;

namespace {

struct TaskWaitsTest : WorldTest {
    void Pass(int milliseconds) { Step(1, milliseconds / 1000.0); }
    Engine::CancellationSource source;
    // This refers to the source above and therefore has to be declared after it.
    const Engine::CancellationToken& token = source.Token();
};

TEST_F(TaskWaitsTest, CheckAtOnceAndThenAtTheirInterval)
{
    int asked = 0;
    bool isReady = false;
    // The condition counts its own calls. It is asked at once, not again after 24 ms, but again
    // after 26. The single long frame of 100 ms later adds one call, not one for each interval
    // that would fit.
    auto ready = WaitUntil([&] { return (++asked, isReady); }, token);
    EXPECT_EQ(asked, 1);
    Pass(24);
    EXPECT_EQ(asked, 1);
    Pass(2);
    EXPECT_EQ(asked, 2);
    isReady = true;
    Pass(100);
    EXPECT_EQ(asked, 3);
    EXPECT_TRUE(ready.IsCompleted());
    source.Cancel();
    // A condition that already holds completes even with a cancelled token, and one that does not
    // hold is not yet faulted when the call returns.
    EXPECT_TRUE(WaitUntil([] { return true; }, token).IsCompleted());
    EXPECT_FALSE(WaitUntil([] { return false; }, token).IsFaulted());
}

struct WaitCase {
    std::string name;
    std::function<Engine::Task<>(Engine::CancellationToken)> begin;
    bool failsWhenCancelled;
    int milliseconds;  // after which it ends without a cancellation, in frames of 10; -1: never
};
struct CancelTest : TaskWaitsTest, testing::WithParamInterface<WaitCase> {};

TEST_P(CancelTest, EndsAtItsTimeOrWhenCancelled)
{
    auto& [name, begin, failsWhenCancelled, milliseconds] = GetParam();
    auto whole = begin(token);
    int passed = 0;
    // The limit of 1000 ms ends the loop for waits that never finish by themselves; these are then
    // recorded as -1.
    for (; !whole.IsCompleted() && passed < 1000; passed += 10) Pass(10);
    EXPECT_EQ(whole.IsCompleted() ? passed : -1, milliseconds);

    auto cancelled = begin(token);
    source.Cancel();
    // Cancelling does not complete the task inside Cancel; it takes the next frame, however short.
    EXPECT_FALSE(cancelled.IsCompleted());
    Pass(1);
    ASSERT_TRUE(cancelled.IsCompleted());
    EXPECT_EQ(cancelled.IsFaulted(), failsWhenCancelled);
}

// Waits for a condition fail when cancelled, the others just end. 0.0201 seconds are slightly more
// than two frames of 10 ms, so Seconds needs a third and ends at 30. In Callback the CallbackTask
// is a temporary that is gone once begin returns, so its wait has to go on without it.
INSTANTIATE_TEST_SUITE_P(Waits, CancelTest,
                         testing::Values(WaitCase{"Until", [](auto token) { return WaitUntil([] { return false; }, token); }, true, -1},
                                         WaitCase{"While", [](auto token) { return WaitWhile([] { return true; }, token); }, true, -1},
                                         WaitCase{"Seconds", [](auto token) { return WaitForSeconds(0.0201f, token); }, false, 30},
                                         WaitCase{"Frame", [](auto token) { return WaitForFrame(token); }, false, 10},
                                         WaitCase{"UiRebuild", [](auto token) { return WaitForUiRebuild(token); }, false, 40},
                                         WaitCase{"Callback", [](auto token) { return CallbackTask(token).WaitForCallback(); }, false, -1}),
                         [](const auto& tested) { return tested.param.name; });

TEST_F(TaskWaitsTest, ACallbackEndsEveryWaitForIt)
{
    CallbackTask callback(token);
    auto before = callback.WaitForCallback();
    callback.Callback();
    // After the callback a new wait is complete at once, whereas the one begun earlier still needs
    // a frame.
    EXPECT_TRUE(callback.WaitForCallback().IsCompleted());
    EXPECT_FALSE(before.IsCompleted());
    Pass(1);
    EXPECT_TRUE(before.IsCompleted());
}

TEST_F(TaskWaitsTest, ALaterCallIsDroppedByCancellationAndWithItsOwner)
{
    int calls = 0;
    Engine::TaskOwner stays;
    auto leaves = std::make_unique<Engine::TaskOwner>();
    // The calls add 1, 10 and 100, so the sum tells which of them ran. At 50 ms the second is
    // cancelled and the third loses its owner; at 110 ms only the first is left to run.
    CallAfterTime(stays, 0.1f, [&] { calls += 1; }, {});
    CallAfterTime(stays, 0.1f, [&] { calls += 10; }, token);
    CallAfterTime(*leaves, 0.1f, [&] { calls += 100; }, {});
    Pass(50);
    source.Cancel();
    leaves.reset();
    EXPECT_EQ(calls, 0);
    Pass(60);
    EXPECT_EQ(calls, 1);
}

TEST_F(TaskWaitsTest, ADelayReturnsTrueEvenIfCancelled)
{
    auto cancelled = TaskDelay::Wait(100, token);
    source.Cancel();
    Pass(10);
    // The result is read directly after 10 of the 100 ms, when only the cancellation can have
    // ended the delay.
    EXPECT_TRUE(cancelled.await_resume());
}

}  // namespace
