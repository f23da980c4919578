#include "framework/activity/activity_service.h"
#include "tests/framework/fake_states.h"
#include "tests/support/framework.h"

using namespace Halvene;
using Engine::Task;

namespace {

struct FakeWindow : UI::IUIElement {
    Task<bool> Set(bool now) { return Engine::CompletedTask(std::exchange(isVisible, now) != now); }
    Task<bool> Show() override { return Set(true); }
    Task<bool> Hide() override { return Set(false); }
    Task<bool> ShowWithoutTransition() override { return Set(true); }
    Task<bool> HideWithoutTransition() override { return Set(false); }
    bool IsVisible() const override { return isVisible; }
    bool IsHidden() const override { return !isVisible; }
    bool IsShowing() const override { return false; }
    bool IsHiding() const override { return false; }
    bool IsRegisteredInShowQueue() const override { return false; }
    bool IsRegisteredInHideQueue() const override { return false; }
    bool isVisible = false;
};
struct FakeUI : CoreService, UI::IUIService {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    UI::IUIElement* GetWindow(const std::string&) override { return nullptr; }
    UI::IUIElement* GetActivityWindow() override { return &window; }
    UI::IUIElement* GetLoadingWindow() override { return nullptr; }
    UI::IUIElement* GetCurrentFocusedWindow() override { return nullptr; }
    void HideCurrentFocusedWindow() override {}
    void CleanUpCanvases() override {}
    FakeWindow window;
};

struct Activity : FrameworkTest {
    Activity()
    {
        services.Add<FakeStates, States::IStateService>();
        services.Add<FakeUI, UI::IUIService>();
        services.Add<ActivityService, IActivityService>();
        Core::Config().GetProperty("servicesFacade/servicesConfig/stateServiceType", Engine::FullName<FakeStates>());
        Core::Config().GetProperty("servicesFacade/servicesConfig/uiModuleType", Engine::FullName<FakeUI>());
        framework.emplace(services);
        Wait(Core::Initialize());
    }
    IActivityService& activity() { return *Core::Activity(); }
    FakeStates& states() { return *Core::GetService<FakeStates>(); }
    bool IsUp() { return states().isActivityOn && Core::GetService<FakeUI>()->window.isVisible; }
    bool IsDown() { return !states().isActivityOn && !Core::GetService<FakeUI>()->window.isVisible; }
};

TEST_F(Activity, EndsWithTheLastWhoLeaves)
{
    EXPECT_TRUE(Wait(activity().Enter()));
    EXPECT_TRUE(Wait(activity().Enter()));
    auto first = activity().Exit();
    Step(2);
    EXPECT_TRUE(IsUp());
    EXPECT_TRUE(Wait(activity().Exit()));
    EXPECT_TRUE(Wait(first));
    EXPECT_TRUE(IsDown());
    EXPECT_THROW(activity().Exit().Forget(), std::logic_error);
}

TEST_F(Activity, WaitsForSwitchesOfStates)
{
    states().isSwitching = true;
    auto entered = activity().Enter();
    Step(2);
    EXPECT_TRUE(IsDown());
    auto left = activity().Exit();
    states().isSwitching = false;
    EXPECT_FALSE(Wait(entered));
    EXPECT_TRUE(Wait(left));

    EXPECT_TRUE(Wait(activity().Enter()));
    states().isSwitching = true;
    left = activity().Exit();
    Step(2);
    EXPECT_TRUE(Wait(activity().Enter()));  // before the others could leave
    EXPECT_FALSE(Wait(left));
    states().isSwitching = false;
    Step(2);
    EXPECT_TRUE(IsUp());
}

TEST_F(Activity, ComesBackAfterASwitchThatRemovedIt)
{
    Wait(activity().Enter());
    states().isSwitching = true;
    states().ExitState(states().activity);
    Step(2);
    EXPECT_TRUE(IsDown());
    states().isSwitching = false;
    Step(2);
    EXPECT_TRUE(IsUp());
}

}  // namespace
