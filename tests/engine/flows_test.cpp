/*
 * Checks the coroutines called flows: when they run, wait, fail, are cancelled and end. A flow
 * starts at once and runs to its first real wait; frames made by Step or a Completion then carry
 * it on. Flows of a TaskOwner end with that owner, while those of free functions end with their
 * last task. Many flows hold a Guard, so the shared count `locks` tells how many of them are
 * alive.
 */
#include "engine/flows/completion.h"
#include "engine/flows/latest_flow.h"
#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "tests/support/world.h"

#include <fmt/format.h>

#include <cmath>
#include <stdexcept>

using namespace Engine;

namespace {

// Goes down only when a flow's local variables are destroyed, so a flow that leaks keeps it above
// zero.
int locks = 0;
struct Guard {
    Guard() { ++locks; }
    ~Guard() { --locks; }
};

// Keeps a reference, so the condition must outlive the flow. If it is already true, there is no
// wait at all.
Task<> WaitUntil(const bool& condition)
{
    while (!condition) co_await NextFrame{};
}

// The wait binds tighter than the plus, so 1 is added to the result.
Task<int> AddOne(Task<int> number) { co_return co_await number + 1; }

struct Worker : TaskOwner {
    std::string name = std::string(60, 'n');
    bool ready = false;
    // Ends the flows while `ready` and the other members still exist; they are destroyed only
    // after this body.
    ~Worker() { EndTasks(); }

    struct Order {
        int amount;
        std::string text;
    };
    // The order is taken by value, because the caller's temporary may not be relied on after the
    // wait.
    Task<int> Count(Order order)
    {
        co_await NextFrame{};
        co_return order.amount + static_cast<int>(order.text.size());
    }
    Task<> Fail()
    {
        co_await NextFrame{};
        throw std::runtime_error("boom");
    }
    Task<> FailAtOnce()
    {
        throw std::runtime_error("at once");
        // Never reached, but without it the function would not be a coroutine and would throw
        // straight at its caller.
        co_return;
    }
    // Gives 2 + 50 + 1000 = 1052, and takes two frames once `ready` is true: one in Count and one
    // in Fail.
    Task<int> Work()
    {
        Guard guard;
        co_await WaitUntil(ready);
        int sum = co_await Count({.amount = 2, .text = std::string(50, 'q')});
        try {
            co_await Fail();
        } catch (const std::runtime_error&) {
            sum += 1000;
        }
        co_return sum;
    }
    Task<> DestroyItself(std::unique_ptr<Worker>& self)
    {
        Guard guard;
        co_await NextFrame{};
        // Destroys the object whose flow is running. The flow may still go on to its next wait,
        // but touches no member after this line.
        self.reset();
        co_await NextFrame{};
        ADD_FAILURE() << "the task resumed after its owner was destroyed";
    }
};

struct Customer : TaskOwner {
    int answer = 0;
    ~Customer() { EndTasks(); }
    Task<> Ask(Worker& worker)
    {
        Guard guard;
        answer = co_await worker.Work();
    }
};

struct FlowsTest : WorldTest {
    // The worker and the customer are destroyed only after this body, so a test has to end its
    // guarded flows itself.
    ~FlowsTest() override { EXPECT_EQ(locks, 0); }
    std::unique_ptr<Worker> worker = std::make_unique<Worker>();
    std::unique_ptr<Customer> customer = std::make_unique<Customer>();
};

TEST_F(FlowsTest, RunUpToTheFirstRealWaitAndPassOnValuesAndErrors)
{
    worker->ready = true;
    customer->Ask(*worker).Forget();
    // Both Ask and Work have started inside the call, and wait in Count for the next frame.
    EXPECT_EQ(locks, 2);
    Step(2);
    EXPECT_EQ(customer->answer, 1052);
    EXPECT_TRUE(complaints.empty());
}

TEST_F(FlowsTest, WaitForEachOtherInChainsOfAnyLength)
{
    Completion<int> first;
    auto last = first.Task();
    // Each task waits for the one before. Resuming them by nested calls would need a stack 100,000
    // levels deep.
    for (int i = 0; i < 100'000; ++i) last = AddOne(std::move(last));
    first.Complete(0);
    EXPECT_EQ(last.await_resume(), 100'000);
}

TEST_F(FlowsTest, EndWithTheirOwner)
{
    customer->Ask(*worker).Forget();
    customer.reset();
    EXPECT_EQ(locks, 1) << "the worker goes on";
    worker->ready = true;
    Step(5);
    EXPECT_EQ(locks, 0);

    customer = std::make_unique<Customer>();
    worker->ready = false;
    customer->Ask(*worker).Forget();
    worker.reset();
    Step();
    // The worker's own flow has ended and given its guard back; what is left is the guard in Ask.
    EXPECT_EQ(locks, 1) << "the customer waits for an answer that never comes";
    customer.reset();
    EXPECT_EQ(locks, 0);

    worker = std::make_unique<Worker>();
    worker->DestroyItself(worker).Forget();
    Step(3);
    EXPECT_EQ(worker, nullptr);
}

TEST_F(FlowsTest, LogOnlyUnhandledErrors)
{
    worker->Fail().Forget();
    Step();
    EXPECT_EQ(complaints, std::vector<std::string>{"boom"});

    // The error is thrown before anyone waits. It is kept in the task, and since `late` receives
    // it, no second complaint may appear.
    auto failed = worker->FailAtOnce();
    struct Late : TaskOwner {
        Task<> Receive(Task<> task) { EXPECT_THROW(co_await task, std::runtime_error); }
    } late;
    late.Receive(failed).Forget();
    EXPECT_EQ(complaints.size(), 1u);
}

TEST_F(FlowsTest, OfFreeFunctionsEndWithTheLastTask)
{
    bool never = false;
    auto task = WaitUntil(never);
    auto copy = task;
    // The copy still holds the flow, so replacing this one must not end it.
    task = CompletedTask();
    Step();
    EXPECT_FALSE(copy.IsCompleted());
    copy = CompletedTask();  // if this did not end the flow, the address sanitizer would find it reading `never` too late
}

TEST_F(FlowsTest, KeepAnAwaitedTaskAlive)
{
    struct Reader : TaskOwner {
        int read = 0;
        Task<> Read(std::optional<Task<int>>& from) { read = co_await *from; }
    } reader;
    Completion<int> answer;
    std::optional variable = answer.Task();
    reader.Read(variable).Forget();
    // The task is taken from the variable while the flow waits for it. The wait itself has to hold
    // it, or the answer would reach a destroyed flow.
    variable.reset();
    answer.Complete(1);
    EXPECT_EQ(reader.read, 1);
}

TEST_F(FlowsTest, FrameWaitsGoOnInALaterFrame)
{
    std::vector<std::int64_t> frames;
    struct Counter : TaskOwner {
        Task<> Run(std::vector<std::int64_t>& seen)
        {
            for (int i = 0; i < 3; ++i) {
                co_await NextFrame{};
                seen.push_back(Clock::Current().FrameCount());
            }
        }
    } counter;
    // The flow starts in the middle of frame 2, so its first wait must last until frame 3 and not
    // end later in the same frame.
    world.frame.Join(Moment::Updates, [&] {
        if (world.clock.FrameCount() == 2) counter.Run(frames).Forget();
    });
    Step(6);
    EXPECT_EQ(frames, (std::vector<std::int64_t>{3, 4, 5}));
}

TEST_F(FlowsTest, DelaysFollowRealTimeAndCancellation)
{
    struct Sleeper : TaskOwner {
        std::string log;
        Task<> Sleep(double seconds, CancellationToken token)
        {
            log += co_await Delay(seconds, token) ? "full " : "cut ";
            co_await Delay(10);
            log += "late ";
        }
    } sleeper;
    CancellationSource source;
    // Game time stands still, so only real time can end the delays.
    world.clock.SetScale(0);
    sleeper.Sleep(0.5, {}).Forget();
    sleeper.Sleep(1, source.Token()).Forget();
    Step(4, 0.1);
    EXPECT_EQ(sleeper.log, "");
    source.Cancel();
    // Cancelling does not resume the flow inside the call; it goes on in the next step.
    EXPECT_EQ(sleeper.log, "");
    // At 0.4 seconds both were waiting. The cancelled one ends first, the other at 0.5, and these
    // steps reach 1.2, past the cancelled delay's original end at 1.
    Step(8, 0.1);
    EXPECT_EQ(sleeper.log, "cut full ");  // and the cancelled delay does not end the next wait when its own time is up
}

TEST_F(FlowsTest, ADelayOfNanLeavesTheOthersInOrder)
{
    struct Sleeper : TaskOwner {
        std::string log;
        Task<> Sleep(double seconds)
        {
            co_await Delay(seconds);
            log += fmt::format("{} ", seconds);
        }
    } sleeper;
    // Comparisons with NaN are false, so a NaN among the waiting times could spoil their order. It
    // has to end soon, while 3 and 7 keep their turns.
    for (double seconds : {3.0, std::nan(""), 7.0}) sleeper.Sleep(seconds).Forget();
    Step(2);
    EXPECT_EQ(sleeper.log, "nan ");
    Step(4, 1);
    EXPECT_EQ(sleeper.log, "nan 3 ");
}

TEST_F(FlowsTest, CompletionsKeepTheFirstResult)
{
    // The first result wins: later attempts return false and change nothing.
    Completion<int> answer;
    auto task = answer.Task();
    EXPECT_TRUE(answer.Complete(1));
    EXPECT_FALSE(answer.Complete(2));
    EXPECT_FALSE(answer.Cancel());
    EXPECT_EQ(task.await_resume(), 1);

    Completion<> first, second;
    auto any = WhenAny({first.Task(), second.Task()});
    auto all = WhenAll({first.Task(), second.Task()});
    second.Fail(std::make_exception_ptr(std::runtime_error("second")));
    // The index of the second task; a failure counts as finishing.
    EXPECT_EQ(any.await_resume(), 1u);
    // Waits for the first task too, and only then passes on the error.
    EXPECT_FALSE(all.IsCompleted());
    first.Complete();
    EXPECT_THROW(all.await_resume(), std::runtime_error);
}

TEST_F(FlowsTest, CancelRunsCleanUpsInsideTheCall)
{
    std::string log;
    CancellationSource outer;
    // Follows the outer source; an empty token beside it is allowed.
    CancellationSource inner{outer.Token(), CancellationToken()};
    auto first = inner.Token().OnCancel([&] { log += "first "; });
    auto second = inner.Token().OnCancel([&] {
        log += "second ";
        throw std::runtime_error("bad clean-up");
    });
    auto released = inner.Token().OnCancel([&] { log += "released "; });
    released.Release();
    EXPECT_THROW(outer.Cancel(), std::runtime_error);
    // The last one registered runs first. Its error does not keep the other from running and is
    // thrown when both are done.
    EXPECT_EQ(log, "second first ");
    EXPECT_TRUE(inner.IsCancelled());
    // A second cancel runs nothing again, so it does not throw either.
    outer.Cancel();
    EXPECT_EQ(log, "second first ");
}

TEST_F(FlowsTest, ALatestFlowEndsThePreviousOne)
{
    struct Hint : TaskOwner {
        LatestFlow showing;
        std::string shown;
        Task<> Show(std::string text)
        {
            Guard guard;
            // Replaces the very flow that is running, which then has to end at its wait without
            // adding "old".
            if (text == "old") showing.Start(this, &Hint::Show, "new");  // before it waits itself
            co_await NextFrame{};
            shown += text;
        }
    } hint;
    hint.showing.Start(&hint, &Hint::Show, "first");
    hint.showing.Start(&hint, &Hint::Show, "old");
    // "first" was ended by "old", and "old" by "new", so one guard is left.
    EXPECT_EQ(locks, 1);
    Step(2);
    EXPECT_EQ(hint.shown, "new");
    EXPECT_FALSE(hint.showing.IsRunning());
    hint.showing.Start(&hint, &Hint::Show, "last");
    hint.showing.End();
    Step(2);
    EXPECT_EQ(hint.shown, "new");
}

}  // namespace
