/*
 * Covers the screens that speak for the game itself: the lock while it is busy, the wait for a
 * connection, the notice about failed saving and the splash screen. Most of this depends on time,
 * so tests step frames by the second and check what is visible at that moment. The connection and
 * the disk are switched between working and failing to see that each screen appears and goes away
 * again.
 */
#include "engine/canvas/canvas_group.h"
#include "meta/game/game_installer.h"
#include "screens/common/popups/backend_ui_lock_window.h"
#include "screens/common/popups/tooltips_window.h"
#include "screens/common/popups/wait_for_connection_window.h"
#include "screens/common/start/splash_screen_window.h"
#include "screens/common/start/system_screens.h"
#include "tests/support/full_disk.h"
#include "tests/support/screen_test.h"

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;

namespace {

struct SystemScreensTest : ScreenTest {
    SystemScreensTest()
    {
        Install<SystemScreensInstaller>();
        Install<Game::GameInstaller>();
        Begin();
        Step(5);
    }
    // Counts 60 frames to the second and drops fractions of a frame: 5.5 seconds are 330 frames.
    void Pass(double seconds) { Step(static_cast<int>(seconds * 60)); }
};

TEST_F(SystemScreensTest, ShowThatTheGameIsBusyOnlyAfterAWhile)
{
    auto& screens = Get<SystemScreens>();
    auto busy = [&] {
        return ui.FindWindow<BackendUiLockWindow>()->GetObject().FindChild("Overlay")->Find<Engine::CanvasGroup>()->Alpha();
    };
    // Input is locked at once while the overlay stays transparent. The second round shows that the
    // wait starts from zero again and isn't added to the first.
    for (int call : {1, 2}) {
        screens.ShowUiLockWindow();
        Pass(4.9);
        EXPECT_TRUE(windows.IsLockedByModal());
        EXPECT_EQ(busy(), 0) << call;
        screens.HideUiLockWindow();
        Step();
        EXPECT_FALSE(windows.IsLockedByModal());
    }
    screens.ShowUiLockWindow();
    Pass(5.5);
    // Half a second after the fifth second the overlay is about half visible, and a second later
    // it is fully there.
    EXPECT_NEAR(busy(), 0.5, 0.1);
    Pass(1);
    EXPECT_EQ(busy(), 1);
    screens.HideUiLockWindow();
    // Shown again without a frame in between, the overlay must start transparent and not keep its
    // full alpha.
    screens.ShowUiLockWindow();
    EXPECT_EQ(busy(), 0);
}

TEST_F(SystemScreensTest, WaitForTheConnection)
{
    auto& connection = game.Resolve<Tarnwick::Backend::BackendModel>().HasConnection;
    connection.SetValue(false);
    ui.ShowWindow<WaitForConnectionWindow>();
    Settle();
    EXPECT_TRUE(ui.IsWindowVisible<WaitForConnectionWindow>());
    connection.SetValue(true);
    Settle();
    EXPECT_TRUE(ui.FindWindow<WaitForConnectionWindow>()->IsHidden());
}

TEST_F(SystemScreensTest, SayOnceThatSavingFails)
{
    auto told = [&] {
        // Puts a known text in place first, so the result is "Great!" unless saving replaces it
        // with its own notice.
        ui.ShowTooltipText("Great!");
        Change([](UserData& player) { player.InventoryUserData->ItemsData.front().Amount += 1; });
        auto& data = *Halvene::Core::Data();
        Wait(data.Save(data.DefaultContainerKey()));
        return ui.FindWindow<TooltipsWindow>()->GetObject().FindChild("Notice/Body/InfoText")->Find<Halvene::UI::Label>()->Shown();
    };
    // The disk is full within one round and works again at the start of the next. That successful
    // save makes the notice due once more, so the second round has to see it again.
    for (int time : {1, 2}) {
        SCOPED_TRACE(time);
        EXPECT_EQ(told(), "Great!");
        FullDisk disk(10);
        EXPECT_EQ(told(), "Your progress cannot be saved! Is the disk full?");
        EXPECT_EQ(told(), "Great!") << "the player knows";
    }
    EXPECT_THAT(std::exchange(complaints, {}), testing::Each(testing::HasSubstr("cannot be saved")));
}

TEST_F(SystemScreensTest, ShowHowFarTheStartHasCome)
{
    auto text = [&](const char* path) {
        return ui.FindWindow<SplashScreenWindow>()->GetObject().FindChild(path)->Find<Halvene::UI::Label>()->Shown();
    };
    ui.ShowWindowWithoutTransition<SplashScreenWindow>();
    Step(2);
    EXPECT_EQ(text("Progress/ProgressText"), "10%");
    std::set<std::string> tips;
    for (int tip = 0; tip < 6; ++tip) {
        tips.insert(text("TooltipText"));
        Pass(1.25);
    }
    // Six different texts in six readings, 1.25 seconds apart, mean that no tip was repeated. By
    // then the progress has gone from 10% to 95%, and not to 100%.
    EXPECT_EQ(tips.size(), 6u);
    EXPECT_EQ(text("Progress/ProgressText"), "95%");
}

}  // namespace
