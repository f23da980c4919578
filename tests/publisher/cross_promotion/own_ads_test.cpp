#include "tests/publisher/cross_promotion/own_ads_test.h"

#include "engine/look/look.h"
#include "engine/words.h"
#include "presentation/ui/ui_service.h"
#include "presentation/words.h"
#include "publisher/ad_views/ad_banner.h"
#include "publisher/ad_views/ad_window.h"
#include "publisher/cross_promotion/embedded_square.h"
#include "publisher/words.h"
#include "toolkit/words.h"

#include <fmt/ranges.h>

using namespace Halvene;
using namespace Halvene::CrossPromo;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

const std::string noAnswer;
std::string Ok(std::string_view body) { return HttpServer::Reply("200 OK", body); }

struct AdOfServer {
    std::string name, click = {}, impression = {}, alternative = {};
};

struct OwnAds : OwnAdsTest {
    OwnAds() { yomble->queryForBanners = yomble->queryForEmbeddedSquare = yomble->queryForInterstitials = false; }
    std::string Queue(std::string_view unit, const std::vector<AdOfServer>& ads, std::string_view app = "com.tarnwick.pellaro")
    {
        std::vector<std::string> elements;
        for (auto& ad : ads)
            elements.push_back(fmt::format(
                R"({{"app_id":"com.{0}","app_name":"{0}","app_type":null,"click_url":"{1}","impression_url":"{2}","alternative_click_url":"{3}",)"
                R"("assets":{{"standard":"{4}","video":"{4}","html":"{5}"}}}})",
                ad.name, ad.click, ad.impression, ad.alternative, server.Url(ad.name + ".png"), server.Url("page.html")));
        return Ok(fmt::format(R"({{"app":"{}","ad_units":{{"{}":[{}]}}}})", app, unit, fmt::join(elements, ",")));
    }
    bool HasAd(AdUnit unit = AdUnit::Rewarded) { return Ads().GetAd(unit) != nullptr; }
    std::string NextAd(AdUnit unit = AdUnit::Rewarded)
    {
        auto ad = std::dynamic_pointer_cast<WebViewAd>(Ads().GetAd(unit));
        return ad ? ad->Data().info.promotedAppName : "";
    }
};

TEST_F(OwnAds, FromTheServerToTheRewardAndTheStore)
{
    auto store = "https://play.google.com/store/apps/details?id=com.karts";
    Answer("api/queue", {Queue("rewarded", {{"karts", server.Url("click")}})});
    Answer("click", {HttpServer::Reply("302 Found", "", fmt::format("Location: {}\r\n", store))});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(); }));

    auto ad = std::dynamic_pointer_cast<IRewardedAd>(Ads().GetAd(AdUnit::Rewarded));
    int seen = 0, closed = 0, tapped = 0;
    ad->Shown().Subscribe([&] { ++seen; });
    ad->Hidden().Subscribe([&] { closed += ad->GrantReward() ? 1 : 100; });
    ad->Clicked().Subscribe([&] { ++tapped; });
    ad->Show();
    auto shown = Device().shown.at(0);
    EXPECT_EQ(Engine::ReadFile(shown->Data().content.localUrl), "<html>");
    shown->OnAdExecuted(true);
    shown->OnAdExecuted(true);
    ad->Click();
    ad->Click();  // an impatient finger
    ASSERT_TRUE(Comes([&] { return tapped > 0 && !Requests("api/event").empty(); }));
    shown->OnAdHidden(true);
    shown->OnAdHidden(false);
    EXPECT_EQ(std::tuple(seen, closed, tapped), std::tuple(2, 1, 1));
    EXPECT_THAT(Device().opened, ElementsAre(store));
    auto events = Requests("api/event");
    ASSERT_EQ(events.size(), 1u) << "it was seen once";
    EXPECT_THAT(events[0], HasSubstr(R"("tracking_idfv":null,"app_id":"com.tarnwick.pellaro","event_type":"display",)"
                                     R"("placement_name":"rewarded","promoted_app_name":"karts","promoted_app_id":"com.karts",)"
                                     R"("promoted_app_type":null,"url":")" +
                                     server.Url("click")));
    EXPECT_THAT(complaints, IsEmpty());
    EXPECT_THROW(ad->Show(), std::logic_error);
}

TEST_F(OwnAds, NoServerDoesHarm)
{
    auto good = Queue("rewarded", {{"karts"}});
    auto busy = HttpServer::Reply("503 Service Unavailable", "");
    const struct {
        std::vector<std::string> answers;
        std::size_t requests;
        bool hasAds;
        std::vector<std::string> complaints;
    } cases[] = {
        {{good}, 1, true, {}},
        {{busy, busy, good}, 3, true, {"attempt 1 of 3. Http return code: 503", "attempt 2 of 3"}},
        {{busy}, 3, false, {"attempt 1 of 3", "attempt 2 of 3", "attempt 3 of 3", "after 3 failed attempts"}},
        {{HttpServer::Reply("400 Bad Request", "who?"), good}, 1, false, {"Response received:who?"}},
        {{HttpServer::Reply("204 No Content", "")}, 1, false, {}},
        {{"HTTP/1.1 200 OK\r\n\r\n" + std::string(2 << 20, ' ')}, 1, false, {"too large"}},
        {{Ok("<html>")}, 1, false, {"Exception during communication"}},
        {{Ok("{}")}, 1, false, {"different app id", "Exception during communication"}},
        {{Queue("rewarded", {{"karts"}}, "another")}, 1, true, {"different app id"}},
        {{Queue("rewarded", {})}, 1, false, {"Response for rewarded was successful, but the queue is empty!"}},
    };
    for (std::size_t requests = 0; auto& [answers, itsRequests, hasAds, itsComplaints] : cases) {
        SCOPED_TRACE(answers.back().substr(0, 100));
        Answer("api/queue", answers);
        complaints.clear();
        Start();
        requests += itsRequests;
        EXPECT_TRUE(Comes([&] { return Requests("api/queue").size() == requests && complaints.size() >= itsComplaints.size(); }, 0.01));
        EXPECT_EQ(hasAds ? Comes([&] { return HasAd(); }) : HasAd(), hasAds);
        EXPECT_EQ(Requests("api/queue").size(), requests);
        ASSERT_EQ(complaints.size(), itsComplaints.size()) << fmt::format("{}", fmt::join(complaints, "\n"));
        for (std::size_t i = 0; i < complaints.size(); ++i) EXPECT_THAT(complaints[i], HasSubstr(itsComplaints[i]));
    }
}

TEST_F(OwnAds, TakeTurnsAsSoonAsTheirFilesAreThere)
{
    Answer("api/queue", {Queue("rewarded", {{"gone"}, {"karts"}, {"owned"}, {"golf"}, {"chess"}})});
    Answer("gone.png", {HttpServer::Reply("404 Not Found", "")});
    NotingAdDevice::apps = {"com.owned"};
    Start();
    ASSERT_TRUE(Comes([&] { return NextAd() == "karts"; })) << "one dead address does not matter";
    EXPECT_EQ(NextAd(), "karts") << "until it has been seen";
    EXPECT_THAT(Requests("golf.png"), IsEmpty());
    Ads().GetAd(AdUnit::Rewarded)->Impress();
    EXPECT_TRUE(Comes([&] { return NextAd() == "golf"; }));
    Ads().GetAd(AdUnit::Rewarded)->Impress();
    EXPECT_TRUE(Comes([&] { return NextAd() == "chess"; }));
    EXPECT_EQ(Requests("page.html").size(), 1u) << "they share it";
    EXPECT_THAT(Requests("owned.png"), IsEmpty());

    settings->rewardedConfiguration.adsDownloadedInAdvance = 5;
    Start();  // the files are still there
    ASSERT_TRUE(Comes([&] { return HasAd(); }));
    std::vector<std::string> order;
    for (int i = 0; i < 4; ++i) {
        order.push_back(NextAd());
        Ads().GetAd(AdUnit::Rewarded)->Impress();
    }
    EXPECT_THAT(order, ElementsAre("karts", "golf", "chess", "karts"));
    EXPECT_EQ(Requests("karts.png").size(), 1u);
    NotingAdDevice::apps = {"com.owned", "com.golf", "com.karts", "com.chess"};
    EXPECT_EQ(NextAd(), "");
    EXPECT_FALSE(Ads().IsAdAvailable(AdUnit::Rewarded));
}

TEST_F(OwnAds, ATapOpensNothingButPages)
{
    auto click = server.Url("click"), store = std::string("https://store.example/karts");
    auto refer = [](std::string_view to) { return HttpServer::Reply("302 Found", "", fmt::format("Location: {}\r\n", to)); };
    const struct {
        std::string click, alternative, answer;
        std::vector<std::string> opened;
        std::size_t calls;
    } cases[] = {
        {click, "", refer(store), {store}, 1},
        {click, "", Ok(""), {click}, 1},
        {click, "", HttpServer::Reply("301 Moved", "", "Location: https://store.example\r\n"), {click}, 1},
        {click, "", refer("file:///etc/passwd"), {click}, 1},
        {"http://127.0.0.1:1/gone", "", "", {"http://127.0.0.1:1/gone"}, 0},
        {click, store, Ok(""), {store}, 1},
        {"http://127.0.0.1:1/gone", store, "", {store}, 0},
        {click, "javascript:alert(1)", Ok(""), {}, 0},
        {"", "", "", {}, 0},
    };
    Start();
    for (std::size_t calls = 0; auto& [address, alternative, answer, opened, itsCalls] : cases) {
        SCOPED_TRACE(address + " " + alternative + " " + answer);
        Answer("click", {answer});
        Device().opened.clear();
        Wait(Ads().ExecuteClickAsync(AdUnit::Rewarded, {.clickTrackingUrl = address, .alternativeClickUrl = alternative}));
        EXPECT_EQ(Device().opened, opened);
        EXPECT_EQ(Requests("click").size(), calls += itsCalls);
    }
}

TEST_F(OwnAds, TheServerHearsOfAnAdWithoutAnAddressOfItsOwn)
{
    Start();
    auto see = [&](std::string address) { Wait(Ads().ExecuteImpression(AdUnit::EmbeddedSquare, {.impressionTrackingUrl = address})); };
    Answer("seen", {HttpServer::Reply("500 Error", ""), Ok("")});
    see(server.Url("seen"));
    EXPECT_EQ(Requests("seen").size(), 2u);
    EXPECT_THAT(Requests("api/event"), IsEmpty());
    see("");
    EXPECT_THAT(Requests("api/event"), ElementsAre(HasSubstr(R"("placement_name":"default")")));
    Core::GetService<Privacy::ConsentService>()->SetConsentStatus(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
    see("");
    EXPECT_EQ(Requests("api/event").size(), 1u);
}

// Not even by a server that repeats what it was told.
TEST_F(OwnAds, NobodyLearnsWhoThePlayerIsFromTheLog)
{
    std::string log;
    auto listener = Engine::Console::Listen([&](Engine::ConsoleLevel, std::string_view text) { log += text; });
    auto device = Read<AdvertisingId::AdvertisingIdConfigNode>();
    for (auto status : {Privacy::ConsentStatus::Granted, Privacy::ConsentStatus::Denied}) {
        device->editorAdvertisingIdConsentStatus = status;
        Start();
        auto id = Wait(Core::GetService<AdvertisingId::AdvertisingIdService>()->GetAdvertisingIdInfoAsync()).Id;
        auto repeated = HttpServer::Reply("400 Bad Request", "who is " + id + "?");
        Answer("api/event", {repeated});
        Wait(Ads().ExecuteImpression(AdUnit::Banner, {}));
        bool isTold = status == Privacy::ConsentStatus::Granted;
        EXPECT_THAT(Requests("api/event").back(), HasSubstr(isTold ? id : "00000000-0000-0000-0000-000000000000"));
        EXPECT_THAT(log, HasSubstr("who is"));
        if (isTold) EXPECT_THAT(log, Not(HasSubstr(id)));
        log.clear();
    }
    Engine::Console::Listen(listener);
}

struct OwnAdsOnScreen : OwnAds {
    OwnAdsOnScreen()
    {
        Engine::AddEngineWords();
        Tarnwick::AddToolkitWords();
        AddPresentationWords();
        Tarnwick::Pellaro::AddPublisherWords();
        Engine::ReadLook();
        services.Add<UI::UIService, UI::IUIService>();
        facade->servicesConfig.erase("adDeviceType");
        yomble->queryForInterstitials = yomble->queryForBanners = yomble->queryForEmbeddedSquare = true;
        Engine::SavePng(folder.path / "karts.png", Engine::Picture(4, 2, {255, 0, 0, 255}));
        Answer("karts.png", {Ok(*Engine::ReadFile(folder.path / "karts.png"))});
    }
    // What is heard of the ad from now on.
    void Show(AdUnit unit)
    {
        ad = std::dynamic_pointer_cast<WebViewAd>(Ads().GetAd(unit));
        heard.clear();
        ad->Shown().Subscribe([this] { heard += "shown "; });
        ad->ShowFailed().Subscribe([this] { heard += "failed "; });
        ad->Clicked().Subscribe([this] { heard += "tapped "; });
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

TEST_F(OwnAdsOnScreen, CanBeTappedAndClosed)
{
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
        EXPECT_TRUE(Comes([&] { return heard == "shown tapped "; }));
        Step(seconds, 1);
        Tap(window, "SafeArea/CloseButton");
        EXPECT_EQ(heard, whole);
        Step(5);
        EXPECT_TRUE(window.IsHidden());
    }
}

TEST_F(OwnAdsOnScreen, ABannerGivesWayToTheNext)
{
    Answer("api/queue", {Queue("banner", {{"karts"}})});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::Banner); }));
    Show(AdUnit::Banner);
    auto first = ad;
    Show(AdUnit::Banner);
    EXPECT_THROW(first->Show(), std::logic_error);
    EXPECT_EQ(heard, "shown ");
    auto& banner = *Core::GetService<UI::UIService>()->Windows().GetWindow<Ads::AdBanner>();
    Step(5);
    EXPECT_TRUE(banner.IsVisible());
    ad->Hide();
    Step(5);
    EXPECT_TRUE(banner.IsHidden());
}

TEST_F(OwnAdsOnScreen, NoPictureIsNoAd)
{
    Answer("api/queue", {Queue("interstitial", {{"golf"}})});  // its file is a page
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::Interstitial); }));
    Show(AdUnit::Interstitial);
    EXPECT_EQ(heard, "failed ");
    EXPECT_THAT(Requests("api/event"), IsEmpty());
}

TEST_F(OwnAds, ASquareGoesOnByItself)
{
    yomble->queryForEmbeddedSquare = true;
    Answer("api/queue", {Queue("video", {{"karts"}, {"golf"}})});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(AdUnit::EmbeddedSquare); }));
    auto square = std::dynamic_pointer_cast<EmbeddedSquare>(Ads().GetAd(AdUnit::EmbeddedSquare));
    int hidden = 0;
    square->Show(world.scenes.Lasting().Add("View").Add<Ads::AdPicture>(), [&](auto&) { ++hidden; });
    auto isSeen = [&](std::string name, std::size_t events) {
        return Comes([&] { return square->Data().info.promotedAppName == name && Requests("api/event").size() == events; });
    };
    auto& assets = *Core::GetService<Assets::AssetsService>();
    ASSERT_TRUE(isSeen("karts", 1) && Comes([&] { return assets.IsTemporaryResourceUpToDate(server.Url("golf.png"), 1); }));
    Step(10);
    Step(1, 6);
    EXPECT_TRUE(isSeen("golf", 2));
    square->Click();
    EXPECT_TRUE(isSeen("karts", 3));
    NotingAdDevice::apps = {"com.karts", "com.golf"};
    EXPECT_EQ(hidden, 0);
    Step(10);
    Step(1, 6);
    EXPECT_EQ(hidden, 1);
}

}  // namespace
