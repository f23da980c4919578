/*
 * Drives coroutines frame by frame through a test world and checks the order in which they run,
 * wait and end. The bodies and the callbacks from Note append to one string, log, so a single
 * comparison shows how several routines interleave. A routine does nothing until it is started or
 * awaited; Start then runs it at once up to its first wait, and Step carries it on from there.
 */
#include "engine/flows/completion.h"
#include "engine/flows/waits.h"
#include "engine/frame/frame.h"
#include "engine/objects/handle.h"
#include "engine/objects/scene.h"
#include "engine/objects/transform.h"
#include "engine/routines/routine.h"
#include "engine/routines/routines.h"
#include "engine/scenes/scenes.h"
#include "tests/support/world.h"

#include <stdexcept>

using namespace Engine;

namespace {

// Each question uses up one count, so the answer depends on how often it is asked: Countdown(2)
// says true, true, false and leaves left at -1.
struct Countdown final : IWaitable {
    explicit Countdown(int frames) : left(frames) {}
    bool IsWaiting() override { return left-- > 0; }
    int left;
};

struct RoutinesTest : WorldTest {
    Routines& routines = world.routines;
    std::string log;
    std::string Log() { return std::exchange(log, ""); }
    Routines::OnEnded Note(std::string name)
    {
        return [this, name](RoutineEnd end) {
            log += name + (end == RoutineEnd::Finished ? " finished, " : end == RoutineEnd::Failed ? " failed, " : " lost, ");
        };
    }

    // Count(2) logs 0 when it is started, 1 a frame later and end in the frame after that;
    // Count(0) ends without waiting.
    Routine Count(int steps)
    {
        for (int i = 0; i < steps; ++i) {
            log += std::to_string(i);
            co_await NextFrame{};
        }
        log += "end ";
    }
    Routine Fail()
    {
        co_await NextFrame{};
        throw std::runtime_error("boom");
    }
    Routine Compose(Routine running, Task<int> task)
    {
        co_await Count(0);
        co_await Count(2);
        log += "a ";
        co_await running;
        log += "b ";
        log += std::to_string(co_await task);
        co_await Countdown(2);
        log += "c ";
        co_await EndOfFrame{};
        log += "d ";
        co_await EndOfFrame{};
        log += "e ";
        // The error of an awaited routine comes out of co_await. As it is caught here, the end is
        // reported as finished, not as failed.
        try {
            co_await Fail();
        } catch (const std::runtime_error&) {
            log += "f ";
        }
    }
    // Takes a reference because its own handle can only be assigned once this call has returned;
    // the body does not read it before Start. Stop does not cut the body short: it runs on to its
    // next wait and stays there until it is started again.
    Routine StopItself(Routine& self)
    {
        routines.Stop(self);
        log += "on ";
        co_await NextFrame{};
        log += "again ";
    }
};

TEST_F(RoutinesTest, StepOnceAFrameFromTheCallOnAndCanBeSuspended)
{
    auto count = Count(4);
    EXPECT_EQ(log, "");
    routines.Start(count, Note("count"));
    EXPECT_EQ(log, "0");
    Step();
    routines.Stop(count);
    Step(3);
    EXPECT_EQ(Log(), "01");
    routines.Start(count, Note("again"));
    Step(5);
    EXPECT_EQ(Log(), "23end again finished, ");
    EXPECT_FALSE(routines.IsRunning(count));

    // Started within a frame, before the routines' moment: the next step belongs to the next frame.
    world.frame.Join(Moment::Updates, [&] {
        if (world.clock.FrameCount() == 11) routines.Start(Count(9));
    });
    Step(11 - static_cast<int>(world.clock.FrameCount()));
    EXPECT_EQ(log, "0");
}

TEST_F(RoutinesTest, WaitForEachOtherForTasksAndForAnythingThatTakesFrames)
{
    Completion<int> answer;
    auto other = Count(3);
    routines.Start(Compose(other, answer.Task()), Note("all"));
    routines.Start(other);
    EXPECT_EQ(Log(), "end 00");
    Step();
    EXPECT_EQ(Log(), "11");
    Step();
    EXPECT_EQ(Log(), "end a 2");
    Step();
    EXPECT_EQ(Log(), "end b ") << "in the frame in which the other one ends";
    answer.Complete(7);
    // The third step brings both c and d, the fourth only e: two waits for the end of a frame in a
    // row take two frames.
    Step(3);
    EXPECT_EQ(Log(), "7c d ");
    Step();
    EXPECT_EQ(Log(), "e ");
    Step();
    EXPECT_EQ(Log(), "f all finished, ");
}

TEST_F(RoutinesTest, LogTheirErrorsAndEndAlone)
{
    routines.Start(Fail(), Note("fail"));
    routines.Start(Count(2));
    Step(2);
    EXPECT_EQ(log, "0fail failed, 1end ");
    EXPECT_EQ(complaints, std::vector<std::string>{"boom"});
}

TEST_F(RoutinesTest, MayStopThemselves)
{
    Routine self;
    self = StopItself(self);
    routines.Start(self, Note("stopped"));
    Step(2);
    EXPECT_EQ(Log(), "on ");
    routines.Start(self);
    EXPECT_EQ(Log(), "again ");
}

struct Pair : TaskOwner {
    // Must happen here, while first and second still exist: members are destroyed right after this
    // body.
    ~Pair() { EndTasks(); }
    Routine Await(Routine& other)
    {
        co_await NextFrame{};
        co_await other;
    }
    Routine first, second;
};

TEST_F(RoutinesTest, ThatWaitForEachOtherEndWithTheirObject)
{
    // In the second round only first is started, and second is reached through its co_await. No
    // value is checked: it is enough that clearing, dropping the handles and destroying the pair
    // come to an end.
    for (bool areRunning : {true, false}) {
        Pair pair;
        pair.first = pair.Await(pair.second);
        pair.second = pair.Await(pair.first);
        routines.Start(pair.first);
        if (areRunning) routines.Start(pair.second);
        Step(2);
        routines.Clear();
        pair.first = pair.second = {};
    }
}

struct Door : TaskOwner {
    ~Door() { EndTasks(); }
    Routine Close(std::unique_ptr<Door>& self)
    {
        // Destroys the object this very routine belongs to, so no member may be touched
        // afterwards. The reference stays valid because the pointer lives in the test.
        self.reset();
        co_return;
    }
    Routine CloseAndGoOn(std::unique_ptr<Door>& self, bool& hasGoneOn)
    {
        co_await Close(self);
        hasGoneOn = true;
    }
};

TEST_F(RoutinesTest, EndWithTheirObjectEvenIfAPartOfThemDestroysIt)
{
    auto door = std::make_unique<Door>();
    bool hasGoneOn = false;
    routines.Start(door->CloseAndGoOn(door, hasGoneOn), Note("door"));
    EXPECT_EQ(Log(), "door lost, ");
    EXPECT_FALSE(hasGoneOn);
}

struct Popup : Component {
    static inline int locks = 0;
    struct Lock {
        Lock() { ++locks; }
        ~Lock() { --locks; }
    };
    Routine Show(bool destroys)
    {
        Lock lock;
        co_await NextFrame{};
        GetObject().SetActive(false);
        co_await NextFrame{};
        if (destroys) GetObject().Destroy();
        // Has no end of its own, so the loop stops only with the component; the check inside fails
        // if it is resumed after that.
        while (true) {
            co_await NextFrame{};
            EXPECT_FALSE(IsDestroyed());
        }
    }
};

TEST_F(RoutinesTest, OfAComponentReportItsEnd)
{
    Scene scene("Test");
    for (bool fromWithin : {true, false}) {
        auto& window = scene.Add("window").Add<Popup>();
        // guest runs on the component without being its method, elsewhere is its method without
        // running on it; both must be lost with it.
        routines.StartOn(window, Count(100), Note("guest"));
        routines.StartOn(window, window.Show(fromWithin), Note("own"));
        routines.Start(window.Show(fromWithin), Note("elsewhere"));
        Step(2);
        if (!fromWithin) window.GetObject().Destroy();
        Step(2);
        EXPECT_EQ(Popup::locks, 0);
        EXPECT_THAT(Log(), testing::AllOf(testing::HasSubstr("guest lost, own lost, "), testing::HasSubstr("elsewhere lost, ")));
    }
}

}  // namespace
