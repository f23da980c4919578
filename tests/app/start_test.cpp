// The way from the first frame to the menu, and what can bar it.
#include "backend/backend_facade.h"
#include "backend/hosted/local_playfab_client.h"
#include "engine/canvas/rect_transform.h"
#include "engine/window/input.h"
#include "screens/common/popups/backend_error_window.h"
#include "screens/common/popups/force_update_window.h"
#include "screens/common/start/splash_screen_window.h"
#include "tests/app/game_scenes.h"

using namespace Tarnwick::Pellaro::UI;
using Halvene::Core;
using Halvene::PlayFab::LocalPlayFabClient;
using Halvene::PlayFab::PlayFabError;

namespace {

struct GameStart : GameScenes {
    ~GameStart() override
    {
        game.End([&] { Step(); });
    }
    template <class Window> Window* Find()
    {
        auto* ui = Core::GetService<Halvene::UI::UIService>();
        return ui ? ui->Windows().GetWindow<Window>() : nullptr;
    }
    template <class Window> bool IsVisible() { return Find<Window>() && Find<Window>()->IsVisible(); }
    template <class Window> void Tap(const char* button)
    {
        auto corners = Find<Window>()->GetObject().FindChild(button)->GetTransform().Rect()->WorldCorners();
        for (bool isHeld : {true, false}) {
            world.input.Report(0, (corners[0] + corners[2]) * 0.5f, isHeld);
            Step();
        }
    }
    LocalPlayFabClient& Hosted()
    {
        StepUntil([] { return Core::GetService<LocalPlayFabClient>() != nullptr; });
        return *Core::GetService<LocalPlayFabClient>();
    }

    App::Game game;
};

TEST_F(GameStart, IsCoveredUntilTheMenuIsThere)
{
    StepUntil([&] { return IsVisible<SplashScreenWindow>(); });
    auto& splash = *Find<SplashScreenWindow>();
    auto* loading = Core::UI()->GetLoadingWindow();
    while (!world.scenes.IsLoaded("Menu")) {
        Step();
        ASSERT_TRUE(splash.IsVisible() && loading->IsHidden());
    }
    Start();
    Step(30);
    EXPECT_TRUE(splash.IsHidden());
    EXPECT_THAT(complaints, testing::IsEmpty());
}

TEST_F(GameStart, GoesOnWhenThePlayerTriesAgain)
{
    for (int time : {1, 2}) Hosted().FailNext("LogIn", {PlayFabError::NoConnection, "no network"}), (void)time;
    for (int time : {1, 2}) {
        StepUntil([&] { return IsVisible<BackendErrorWindow>(); });
        Core::RequestBack();
        Step(60);
        ASSERT_TRUE(IsVisible<BackendErrorWindow>()) << time;
        Tap<BackendErrorWindow>("Panel/Content/Buttons/TryAgainButton");
    }
    Start();
    Step(30);
    EXPECT_TRUE(Find<BackendErrorWindow>()->IsHidden());
    EXPECT_FALSE(Find<BackendErrorWindow>()->ParentHierarchy()->IsLockedByModal());
    EXPECT_THAT(complaints, testing::Each(testing::HasSubstr("no network")));
}

TEST_F(GameStart, EndsWithAVersionThatIsTooOld)
{
    Hosted().Stored().titleData["MinimumCodeVersion"] = "13";
    StepUntil([&] { return IsVisible<ForceUpdateWindow>(); });
    Core::RequestBack();
    Tap<ForceUpdateWindow>("Panel/Content/Buttons/GoToStoreButton");
    Step(300);
    EXPECT_TRUE(IsVisible<ForceUpdateWindow>());
    auto& base = world.scenes.Find("Base")->GetContainer();
    EXPECT_FALSE(base.Resolve<Tarnwick::Backend::BackendFacade>().UserData().Value()) << "somebody has called the backend";
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
