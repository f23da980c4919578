/*
 * Steps through frames and records in one list what the update host and the worker run, and in
 * which order. The fixture registers just the update host and starts the framework, so callbacks
 * happen inside a step. Delayed calls are told apart by the clock they follow; worker tasks last
 * until they report success or throw.
 */
#include "framework/update_host/thread_utility.h"
#include "framework/update_host/worker.h"
#include "tests/support/framework.h"

using namespace Halvene;
using testing::ElementsAre;

namespace {

struct UpdateHostTest : FrameworkTest {
    UpdateHostTest()
    {
        services.Add<UpdateHostService, IUpdateHostService>();
        framework.emplace(services);
        Wait(Core::Initialize());
    }
    IUpdateHostService& host() { return *Core::UpdateHost(); }
    Engine::Action<void()> Noting(std::string event)
    {
        return [this, event] { events.push_back(event); };
    }
    std::vector<std::string> events;
};

TEST_F(UpdateHostTest, RunsBeforeTheTasksOfOtherThreads)
{
    host().FrameUpdate().Join(Noting("frame"));
    host().LateFrameUpdate().Join(Noting("late"));
    // Joining the thread first makes sure that its request is waiting when the frame begins.
    std::thread([&] { Utility::ThreadUtility::ExecuteOnMainThread(Noting("answer")); }).join();
    Step();
    EXPECT_THAT(events, ElementsAre("frame", "answer", "late"));
    Wait(Core::Deinitialize());
    events.clear();
    Step();
    EXPECT_THAT(events, testing::IsEmpty());
}

TEST_F(UpdateHostTest, CallsBackInGameTimeOrRealTime)
{
    // The action is kept in a variable because cancelling needs the same one again.
    auto cancelled = Noting("cancelled");
    host().InvokeAfter(Noting("game"), 1);
    host().InvokeAfterRealtime(Noting("real"), 1);
    // A delay of 0 still waits for the next step, so nothing has run by the check below.
    host().InvokeAfter(Noting("at once"), 0);
    host().InvokeAfter(cancelled, 0.5f);
    host().CancelInvokeAfter(cancelled);
    EXPECT_TRUE(events.empty());
    // At scale 0 game time stands still: the realtime call arrives during the 63 steps, the game
    // call only after the scale is back at 1.
    Engine::Clock::Current().SetScale(0);
    Step(63);
    EXPECT_THAT(events, ElementsAre("at once", "real"));
    Engine::Clock::Current().SetScale(1);
    Step(63);
    EXPECT_EQ(events.back(), "game");
    EXPECT_TRUE(complaints.empty());
    // Nothing is waiting under this action any more, and that is reported.
    host().CancelInvokeAfter(cancelled);
    EXPECT_EQ(complaints.size(), 1u);

    host().InvokeAfter(cancelled, 2);
    // The same action may wait twice. The shorter delay fires within the first 63 steps, and
    // cancelling then removes the longer one, so the count ends at 1.
    host().InvokeAfter(cancelled, 0.5f);
    Step(63);
    host().CancelInvokeAfter(cancelled);  // the call that is still waiting
    Step(63);
    EXPECT_EQ(std::ranges::count(events, "cancelled"), 1);
}

struct Show : Worker::Task {
    Show(std::vector<std::string>& log, std::string key, bool show = true) : events(log), what(std::move(key)), shows(show) {}
    void Execute() override
    {
        // Success is not reported here, so the task stays current until the test ends it.
        Task::Execute();
        events.push_back((shows ? "+" : "-") + what);
        if (what == "broken") throw std::runtime_error("broken");
    }
    bool WouldCancel(const Task& earlier) const override { return Other(earlier).what == what && Other(earlier).shows != shows; }
    bool IsTheSameAs(const Task& other) const override { return Other(other).what == what && Other(other).shows == shows; }
    // The cast is unchecked. It holds because the worker here is given nothing but tasks of this
    // type.
    static const Show& Other(const Task& task) { return static_cast<const Show&>(task); }

    std::vector<std::string>& events;
    std::string what;
    bool shows;
};

TEST_F(UpdateHostTest, AWorkerRunsOneTaskAtATime)
{
    Worker::Worker<Show> worker;
    auto add = [&](const char* what, bool show = true) {
        auto task = std::make_shared<Show>(events, what, show);
        return worker.RegisterTask(task) ? task : nullptr;
    };
    auto first = add("first");
    // An equal task is refused while the first is still there.
    EXPECT_EQ(add("first"), nullptr);
    // Opposite tasks cancel each other, so neither of them runs.
    add("undone"), add("undone", false);
    // The repeated request leaves a single last, and between never runs.
    add("last"), add("between"), add("last");
    Step(3);
    EXPECT_THAT(events, ElementsAre("+first"));
    first->Success();
    Step(2);
    EXPECT_THAT(events, ElementsAre("+first", "+last"));

    worker.CurrentTask()->Success();
    Step(2);
    worker.Lock();
    // A locked worker accepts tasks but starts none.
    add("broken"), add("after");
    Step(2);
    EXPECT_EQ(events.size(), 2u);
    worker.Unlock();
    Step(2);
    // The exception ends its task and becomes a complaint, so after follows without a report of
    // success.
    EXPECT_THAT(events, ElementsAre("+first", "+last", "+broken", "+after"));
    EXPECT_THAT(complaints, ElementsAre("broken"));

    Wait(Core::Deinitialize());
    // The worker takes tasks while the framework is down. Although after never finished, early
    // runs once the framework is back, and in time waits behind it.
    add("early");
    Wait(Core::Initialize());
    add("in time");
    Step(2);
    EXPECT_EQ(events.back(), "+early");
}

}  // namespace
