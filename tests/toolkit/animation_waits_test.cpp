/*
 * Checks three ways to wait for an animation: for the end of a tween, for a call made by a clip
 * and for a state that is found by its tag. The tests move time by hand and look at the task or at
 * a log before and after the moment that should end the wait.
 */
#include "engine/flows/cancellation.h"
#include "tests/support/module_test.h"
#include "toolkit/animation/animation_callback.h"
#include "toolkit/animation/state_machine_trigger.h"
#include "toolkit/animation/tween_task.h"

using namespace Tarnwick;
using namespace Engine;

namespace {

struct AnimationWaitsTest : ModuleTest {
    Object& object = scene.Add("object");
    CancellationSource cancellation;
};

TEST_F(AnimationWaitsTest, EndWithTheTweenOrEndIt)
{
    auto tween = MoveLocallyTo(object.GetTransform(), {1, 0, 0}, 0.5f);
    auto moved = GetTask(tween, cancellation.Token());
    // After 0.4 of 0.5 seconds the tween still runs. Three more steps pass its end and leave
    // frames in which the task can complete.
    Step(4, 0.1);
    EXPECT_FALSE(moved.IsCompleted());
    Step(3, 0.1);
    EXPECT_TRUE(moved.IsCompleted());

    tween = MoveLocallyTo(object.GetTransform(), {9, 0, 0}, 1);
    moved = GetTask(tween, cancellation.Token());
    Step(4, 0.1);
    // Cancelling at 0.4 of one second has to complete the task and also stop the tween, so x stays
    // below 8 instead of reaching 9.
    cancellation.Cancel();
    Step(2, 0.1);
    EXPECT_TRUE(moved.IsCompleted());
    EXPECT_FALSE(tween.IsActive());
    EXPECT_LT(object.GetTransform().LocalPosition().x, 8);
}

TEST_F(AnimationWaitsTest, EndWithTheNextCallOfAClip)
{
    auto& callback = object.Add<AnimationCallback>();
    // Nobody waits yet, so this call must not count for the wait that begins after it.
    object.Call("AnimationCall");
    auto called = callback.WaitForCallback({});
    Step(2);
    EXPECT_FALSE(called.IsCompleted());
    object.Call("AnimationCall");
    Step();
    EXPECT_TRUE(called.IsCompleted());
}

TEST_F(AnimationWaitsTest, FindATriggerByItsTag)
{
    auto trigger = [](std::string tag) {
        // The tag is set through reflection: the field's address is cast to a string, so _tag has
        // to be a std::string.
        auto made = std::make_shared<StateMachineTrigger>();
        *static_cast<std::string*>(TypeOf<StateMachineTrigger>().FindField("_tag")->in(made.get())) = std::move(tag);
        return made;
    };
    auto machine = std::make_shared<StateMachine>();
    machine->start = "Show";
    // Show ends after 0.3 seconds, so the six steps of 0.1 below are enough to leave it. The tag
    // "twice" is in both states on purpose.
    machine->states["Show"] = {.length = 0.3f, .transitions = {{.to = "Idle"}}, .behaviours = {trigger("show"), trigger("twice")}};
    machine->states["Idle"] = {.behaviours = {trigger("twice")}};
    auto& animator = object.Add<Animator>();
    animator.SetMachine(machine);

    std::string log;
    auto* show = GetStateTrigger(animator, "show");
    ASSERT_TRUE(show);
    show->OnStateExitEvt.Join([&] { log += "exit "; });
    show->OnDestroyEvt.Join([&] { log += "destroy"; });
    Step(6, 0.1);
    EXPECT_EQ(log, "exit ");
    // A tag with two triggers still gives one, and an unknown tag gives null. The complaints are
    // counted over the whole test.
    EXPECT_TRUE(GetStateTrigger(animator, "twice"));
    EXPECT_FALSE(GetStateTrigger(animator, "none"));
    EXPECT_EQ(complaints.size(), 2);
    object.Destroy();
    Step();
    EXPECT_EQ(log, "exit destroy");
}

}  // namespace
