/*
 * Opens an ad in its window, lets time pass and checks whether it counts as watched. Open
 * completes when the ad is on the screen, and Closed when it has gone, with the answer whether it
 * was watched long enough. The framework is started with the real window service, so other windows
 * can interfere.
 */
#include "framework/classes.h"
#include "presentation/ui/predefined_windows.h"
#include "publisher/ad_views/ad_window.h"
#include "tests/publisher/ad_views/ad_windows.h"
#include "tests/support/framework.h"

using namespace Halvene;
using namespace Halvene::Ads;
using testing::IsEmpty;

namespace {

struct AdWindowTest : FrameworkTest {
    AdWindowTest()
    {
        services.Add<UpdateHostService, IUpdateHostService>();
        AddWindows(services);
        framework.emplace(services);
        Wait(Core::Initialize());
    }
    ~AdWindowTest() override
    {
        // Shutting down first lets complaints from the end of the framework count too.
        framework.reset();
        EXPECT_THAT(complaints, IsEmpty());
    }
};

TEST_F(AdWindowTest, CountsAsWatchedOnlyAfterItsFullTime)
{
    auto& window = *AdWindow::Find();
    auto& busy = *Core::UI()->GetActivityWindow();
    // The ad asks for 5 seconds, so 4 are too few and 6 suffice.
    for (auto [seconds, isWatched] : {std::pair(4, false), std::pair(6, true)}) {
        busy.Show().Forget();
        ASSERT_TRUE(Wait(window.Open({.name = "Kart Club", .secondsToWatch = 5})));
        EXPECT_FALSE(Wait(window.Open({.name = "Another"})));
        Step(seconds, 1);
        // Showing the busy window again must not take the input from the ad.
        busy.Hide().Forget();
        busy.Show().Forget();
        EXPECT_TRUE(window.IsEnabled());
        auto closed = window.Closed();
        EXPECT_FALSE(closed.IsCompleted());
        // Nothing is stepped between this call and the check, so closing has to complete the task
        // at once.
        window.Close();
        ASSERT_TRUE(closed.IsCompleted());
        EXPECT_EQ(Wait(closed), isWatched) << seconds;
        busy.Hide().Forget();
    }
}

TEST_F(AdWindowTest, TheEndOfTheGameEndsTheAd)
{
    ASSERT_TRUE(Wait(AdWindow::Find()->Open({})));
    // Whoever waits for the ad must get an answer although nobody closes it.
    auto closed = AdWindow::Find()->Closed();
    Core::ShutDown().Forget();
    EXPECT_TRUE(Wait(closed));
}

}  // namespace
