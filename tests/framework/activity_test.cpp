/*
 * Checks a service that counts: the activity is shown from the first Enter until as many Exits
 * have followed. Shown means two things together, its state in the fake state service and its
 * window in the fake UI. While states are switching the service has to wait, so the tests set
 * isSwitching by hand, start a task, and clear the flag to let it go on. The result of a task
 * tells whether the activity really was shown or ended.
 */
#include "framework/activity/activity_service.h"
#include "tests/framework/fake_states.h"
#include "tests/framework/fake_ui.h"
#include "tests/support/framework.h"

using namespace Halvene;

namespace {

struct ActivityTest : FrameworkTest {
    ActivityTest()
    {
        services.Add<FakeStates, States::IStateService>();
        services.Add<FakeUI, UI::IUIService>();
        services.Add<ActivityService, IActivityService>();
        // The results are not used: these calls leave the names of the fakes in the configuration,
        // which has to happen before Core is initialised.
        Core::Config().GetProperty("servicesFacade/servicesConfig/stateServiceType", Engine::FullName<FakeStates>());
        Core::Config().GetProperty("servicesFacade/servicesConfig/uiModuleType", Engine::FullName<FakeUI>());
        framework.emplace(services);
        Wait(Core::Initialize());
    }
    IActivityService& activity() { return *Core::Activity(); }
    FakeStates& states() { return *Core::GetService<FakeStates>(); }
    bool IsUp() { return states().isActivityOn && Core::GetService<FakeUI>()->activityWindow.isVisible; }
    // Not the opposite of IsUp: while just one of state and window is up, both are false.
    bool IsDown() { return !states().isActivityOn && !Core::GetService<FakeUI>()->activityWindow.isVisible; }
};

TEST_F(ActivityTest, EndsWithTheLastExit)
{
    EXPECT_TRUE(Wait(activity().Enter()));
    EXPECT_TRUE(Wait(activity().Enter()));
    // Two enters need two exits. This one leaves the activity up, and its task is awaited after
    // the second.
    auto first = activity().Exit();
    Step(2);
    EXPECT_TRUE(IsUp());
    EXPECT_TRUE(Wait(activity().Exit()));
    EXPECT_TRUE(Wait(first));
    EXPECT_TRUE(IsDown());
    EXPECT_THROW(activity().Exit().Forget(), std::logic_error);
}

TEST_F(ActivityTest, WaitsForSwitchesOfStates)
{
    states().isSwitching = true;
    auto entered = activity().Enter();
    Step(2);
    EXPECT_TRUE(IsDown());
    // The exit comes before the switch is over, so the activity was never shown: the enter gives
    // false and the exit true.
    auto left = activity().Exit();
    states().isSwitching = false;
    EXPECT_FALSE(Wait(entered));
    EXPECT_TRUE(Wait(left));

    EXPECT_TRUE(Wait(activity().Enter()));
    states().isSwitching = true;
    // This exit cannot take effect during the switch. The next enter calls it off and succeeds at
    // once, because the activity is still up.
    left = activity().Exit();
    Step(2);
    EXPECT_TRUE(Wait(activity().Enter()));  // before that has completed
    EXPECT_FALSE(Wait(left));
    states().isSwitching = false;
    Step(2);
    EXPECT_TRUE(IsUp());
}

TEST_F(ActivityTest, ReturnsFalseWhenItIsNotShown)
{
    Wait(activity().Enter());
    states().isSwitching = true;
    activity().Exit().Forget();
    Step(2);
    // This pair cancels itself out and leaves the earlier exit in force.
    auto passing = activity().Enter();
    activity().Exit().Forget();
    states().isSwitching = false;
    EXPECT_FALSE(Wait(passing)) << "the activity was ending all the time";

    // The service uses this same object, so it has no state to show from here on. Both enters give
    // false but still count, and two exits are due.
    Core::Config().GetDeserializedPropertyTree<ActivityConfig>(ActivityConfig::ConfigKey)->activityStateKey.clear();
    EXPECT_FALSE(Wait(activity().Enter()));
    EXPECT_FALSE(Wait(activity().Enter()));
    activity().Exit().Forget();
    EXPECT_TRUE(Wait(activity().Exit()));
}

TEST_F(ActivityTest, ComesBackAfterASwitchThatRemovedIt)
{
    Wait(activity().Enter());
    states().isSwitching = true;
    // The state is left without the service being asked, so no Exit was counted and it has to
    // enter again.
    states().ExitState(states().activity);
    Step(2);
    EXPECT_TRUE(IsDown());
    states().isSwitching = false;
    Step(2);
    EXPECT_TRUE(IsUp());
}

TEST_F(ActivityTest, UsesItsStateIfItIsAlreadyEntered)
{
    states().isSwitching = true;
    auto entered = activity().Enter();
    // Someone else enters the state while the service waits; it has to accept that and still show
    // its window.
    states().EnterState("activity");
    states().isSwitching = false;
    EXPECT_TRUE(Wait(entered));
    EXPECT_TRUE(IsUp());
}

TEST_F(ActivityTest, ComesBackAfterASwitchThatRemovedItAtOnce)
{
    states().isSwitching = true;
    auto entered = activity().Enter();
    bool isRemoved = false;
    Engine::Subscriptions watched;
    states().changed.Join({watched, [&](States::IState*, States::IState*) {
                               // Just the first change is answered, and the flag is set before
                               // ExitState, which may report a change itself. Otherwise the
                               // returning activity would be removed again.
                               if (std::exchange(isRemoved, true)) return;
                               states().isSwitching = true;
                               states().ExitState(states().activity);
                           }});
    states().isSwitching = false;
    Step(2);
    EXPECT_TRUE(isRemoved && IsDown());
    states().isSwitching = false;
    EXPECT_TRUE(Wait(entered));
    EXPECT_TRUE(IsUp());
}

}  // namespace
