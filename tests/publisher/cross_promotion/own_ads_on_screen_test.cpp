/*
 * Shows own ads in windows, banners and an embedded square and checks which events the game hears.
 * A test sets the server's answers first, then calls Start, waits with Comes until an ad is ready
 * and shows it. In OwnAdsOnScreenTest, Show keeps the current ad and gathers its events as words
 * in heard, which is compared after taps and steps. Downloads, taps and closing take time, so most
 * checks wait for a result instead of expecting it at once.
 */
#include "publisher/ad_views/ad_banner.h"
#include "publisher/ad_views/ad_window.h"
#include "publisher/cross_promotion/embedded_square.h"
#include "tests/publisher/ad_views/ad_windows.h"
#include "tests/publisher/cross_promotion/own_ads_test.h"

using namespace Halvene;
using namespace Halvene::CrossPromo;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct OwnAdsOnScreenTest : OwnAdsTest {
    OwnAdsOnScreenTest()
    {
        Ads::AddWindows(services);
        // Without a device type in the configuration, the ads go to the windows added above.
        facade->servicesConfig.erase("adDeviceType");
        yomble->queryForInterstitials = yomble->queryForBanners = yomble->queryForEmbeddedSquare = true;
        // The picture is written and read back so that the server sends a real PNG. Only karts
        // gets one, which the test of the broken picture relies on.
        Engine::SavePng(folder.path / "karts.png", Engine::Picture(4, 2, {255, 0, 0, 255}));
        Answer("karts.png", {Ok(*Engine::ReadFile(folder.path / "karts.png"))});
    }
    // Shows the next ad and records its events.
    void Show(AdUnit unit)
    {
        ad = std::dynamic_pointer_cast<WebViewAd>(Ads().GetAd(unit));
        // Cleared for each ad, so whatever is heard afterwards comes from this showing, or late
        // from an earlier one.
        heard.clear();
        ad->Shown().Subscribe([this] { heard += "shown "; });
        ad->ShowFailed().Subscribe([this] { heard += "failed "; });
        ad->Clicked().Subscribe([this] { heard += "tapped "; });
        // The reward is asked for at the moment of closing. This last word has no space after it,
        // so a full run reads "shown tapped rewarded".
        ad->Hidden().Subscribe([this] { heard += ad->GrantReward() ? "rewarded" : "hidden"; });
        ad->Show();
        EXPECT_EQ(heard, "") << "not within the call";
        EXPECT_TRUE(Comes([&] { return !heard.empty(); }));
    }
    static void Tap(const UI::Window& window, std::string_view button)
    {
        window.GetObject().FindChild(button)->Find<Engine::Button>()->clicked.Raise();
    }
    std::shared_ptr<WebViewAd> ad;
    std::string heard;
};

TEST_F(OwnAdsOnScreenTest, CanBeTappedAndClosed)
{
    // A rewarded ad closed after 4 steps gives no reward, after 6 it does. The interstitial can be
    // closed at once and never gives one.
    for (auto [unit, name, seconds, whole] : {std::tuple(AdUnit::Rewarded, "rewarded", 4, "shown tapped hidden"),
                                              std::tuple(AdUnit::Rewarded, "rewarded", 6, "shown tapped rewarded"),
                                              std::tuple(AdUnit::Interstitial, "interstitial", 0, "shown tapped hidden")}) {
        SCOPED_TRACE(whole);
        Answer("api/queue", {Queue(name, {{"karts", server.Url("click")}})});
        Start();
        ASSERT_TRUE(Comes([&] { return HasAd(unit); }));
        Show(unit);
        auto& window = *Ads::AdWindow::Find();
        EXPECT_TRUE(window.IsEnabled());
        Tap(window, "Ad");
        // The tap is not reported within the call, so the test waits for it before it closes the
        // window.
        EXPECT_TRUE(Comes([&] { return heard == "shown tapped "; }));
        Step(seconds, 1);
        Tap(window, "SafeArea/CloseButton");
        EXPECT_EQ(heard, whole);
        // The event is heard as soon as the button is tapped, while the window gets some more
        // steps to disappear.
        Step(5);
        EXPECT_TRUE(window.IsHidden());
    }
}

TEST_F(OwnAdsOnScreenTest, ABannerGivesWayToTheNext)
{
    Answer("api/queue", {Queue("banner", {{"karts"}})});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::Banner); }));
    Show(AdUnit::Banner);
    auto first = ad;
    Show(AdUnit::Banner);
    EXPECT_THROW(first->Show(), std::logic_error);
    // One word means that the first banner reported nothing when it was replaced: its listener
    // writes to the same text, which was cleared before the second was shown.
    EXPECT_EQ(heard, "shown ");
    auto& banner = *Core::GetService<UI::UIService>()->Windows().GetWindow<Ads::AdBanner>();
    Step(5);
    EXPECT_TRUE(banner.IsVisible());
    ad->Hide();
    Step(5);
    EXPECT_TRUE(banner.IsHidden());
    // Releases both ads while the banner object still exists, so the tap below finds no ad to act
    // for and must do no harm.
    ad = first = nullptr;
    banner.GetObject().Find<Engine::Button>()->clicked.Raise();  // a tap that comes too late
}

TEST_F(OwnAdsOnScreenTest, OneThatIsDestroyedCloses)
{
    Answer("api/queue", {Queue("interstitial", {{"karts"}})});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::Interstitial); }));
    auto gone = Ads().GetAd(AdUnit::Interstitial);
    gone->Show();
    auto& window = *Ads::AdWindow::Find();
    // Waits until the window is open, so that Destroy has to close it and not merely prevent it
    // from opening.
    ASSERT_TRUE(Comes([&] { return window.IsShowing(); }));
    gone->Destroy();
    EXPECT_TRUE(Comes([&] { return window.IsHidden(); }));
}

TEST_F(OwnAdsOnScreenTest, OneWithABrokenPictureIsSkipped)
{
    Answer("api/queue", {Queue("interstitial", {{"golf"}, {"karts"}})});  // the first one's file is not a picture
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::Interstitial); }));
    Show(AdUnit::Interstitial);
    EXPECT_EQ(heard, "failed ");
    EXPECT_THAT(Requests("api/event"), IsEmpty());
    // The failed ad is passed over and the next in the queue takes its place, although no view was
    // reported.
    EXPECT_TRUE(Comes([&] { return NextAd(AdUnit::Interstitial) == "karts"; }));
}

TEST_F(OwnAdsTest, ASquareShowsTheNextAdAutomatically)
{
    yomble->queryForEmbeddedSquare = true;
    // The square takes its ads from the queue named "video".
    Answer("api/queue", {Queue("video", {{"karts"}, {"golf"}})});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::EmbeddedSquare); }));
    auto square = std::dynamic_pointer_cast<EmbeddedSquare>(Ads().GetAd(AdUnit::EmbeddedSquare));
    std::vector<std::string> heard;
    square->Shown().Subscribe([&] { heard.push_back(square->Data().info.promotedAppName); });
    square->Show(world.scenes.Lasting().Add("View").Add<Ads::AdPicture>(), [&](auto&) { heard.emplace_back("hidden"); });
    auto& assets = *Core::GetService<Assets::AssetsService>();
    // The second ad can take its turn only once its picture is there.
    ASSERT_TRUE(Comes([&] { return assets.IsTemporaryResourceUpToDate(server.Url("golf.png"), 1); }));
    ASSERT_TRUE(Comes([&] { return heard.size() == 2; }, 0.05));
    square->Click();
    // With both promoted apps installed, no ad is left to follow, so the square shows one more and
    // then reports that it is hidden.
    NotingAdDevice::apps = {"com.karts", "com.golf"};
    ASSERT_TRUE(Comes([&] { return heard.size() == 4; }, 0.05));
    EXPECT_THAT(heard, ElementsAre("karts", "golf", "karts", "hidden"));
    // One event for each of the three ads shown; the tap adds none.
    EXPECT_TRUE(Comes([&] { return Requests("api/event").size() == 3; }));
}

}  // namespace
