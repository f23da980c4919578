/*
 * Follows own ads from the server's queue through their downloaded files to the device, and taps
 * and views back to the server. A test sets what the server answers at each path, calls Start and
 * polls with Comes until the expected ads or requests are there. A device that notes what it shows
 * and opens takes the place of the screen and the browser. Requests are not reset by Start, so
 * tests with several cases compare running totals, while complaints is cleared by hand before each
 * case.
 */
#include "tests/publisher/cross_promotion/own_ads_test.h"

using namespace Halvene;
using namespace Halvene::CrossPromo;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

TEST_F(OwnAdsTest, FromTheServerToTheRewardAndTheStore)
{
    auto store = "https://play.google.com/store/apps/details?id=com.karts";
    Answer("api/queue", {Queue("rewarded", {{"karts", server.Url("click")}})});
    // The tracking address refers to the store, and the store page is what has to be opened.
    Answer("click", {HttpServer::Reply("302 Found", "", fmt::format("Location: {}\r\n", store))});
    Start();
    ASSERT_TRUE(Comes([&] { return HasAd(); }));

    auto ad = std::dynamic_pointer_cast<IRewardedAd>(Ads().GetAd(AdUnit::Rewarded));
    int seen = 0, closed = 0, tapped = 0;
    ad->Shown().Subscribe([&] { ++seen; });
    // A close with a reward adds 1, one without adds 100. A total of 1 therefore proves a single
    // close with its reward, while the second call of OnAdHidden would make it 101.
    ad->Hidden().Subscribe([&] { closed += ad->GrantReward() ? 1 : 100; });
    ad->Clicked().Subscribe([&] { ++tapped; });
    ad->Show();
    auto shown = Device().shown.at(0);
    EXPECT_EQ(Engine::ReadFile(shown->Data().content.localUrl), "<html>");
    shown->OnAdExecuted(true);
    // The device reports the view twice. Listeners hear both, but the server gets one event.
    shown->OnAdExecuted(true);
    ad->Click();
    // Comes while the first tap is still being handled, so it must neither count nor open the
    // store again.
    ad->Click();  // a second, impatient tap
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

TEST_F(OwnAdsTest, BadResponsesAreRetriedOrReported)
{
    auto good = Queue("rewarded", {{"karts"}});
    auto busy = HttpServer::Reply("503 Service Unavailable", "");
    // Each case lists the server's answers in turn, the requests expected, whether an ad results
    // and a part of each complaint. The last answer repeats, so a single busy one serves all three
    // attempts. A 503 and a response cut short are tried again; the other bad responses are not.
    const struct {
        std::vector<std::string> answers;
        std::size_t requests;
        bool hasAds;
        std::vector<std::string> complaints;
    } cases[] = {
        {{good}, 1, true, {}},
        {{busy, busy, good}, 3, true, {"attempt 1 of 3. Http return code: 503", "attempt 2 of 3"}},
        {{good.substr(0, good.size() - 20), good}, 2, true, {"attempt 1 of 3. Http return code: 0"}},
        {{busy}, 3, false, {"attempt 1 of 3", "attempt 2 of 3", "attempt 3 of 3", "after 3 failed attempts"}},
        {{HttpServer::Reply("400 Bad Request", "who?"), good}, 1, false, {"Response received:who?"}},
        {{HttpServer::Reply("204 No Content", "")}, 1, false, {}},
        {{"HTTP/1.1 200 OK\r\n\r\n" + std::string(2 << 20, ' ')}, 1, false, {"too large"}},
        {{Ok("<html>")}, 1, false, {"Exception during communication"}},
        {{Ok("{}")}, 1, false, {"different app id", "There is no \"ad_units\""}},
        {{Ok("")}, 1, false, {"the response body is null!"}},
        {{Queue("rewarded", {{"karts"}}, "another")}, 1, true, {"different app id"}},
        {{Queue("rewarded", {})}, 1, false, {"Response for rewarded was successful, but the queue is empty!"}},
    };
    // The total grows over the cases because the server keeps its requests: 1 after the first
    // case, 4 after the second and 6 after the third.
    for (std::size_t requests = 0; auto& [answers, itsRequests, hasAds, itsComplaints] : cases) {
        // Shortened because one of the answers is a body of 2 MiB.
        SCOPED_TRACE(answers.back().substr(0, 100));
        Answer("api/queue", answers);
        complaints.clear();
        Start();
        requests += itsRequests;
        // Waits for the complaints as well as the requests, since the last complaint can come
        // after the last request.
        EXPECT_TRUE(Comes([&] { return Requests("api/queue").size() == requests && complaints.size() >= itsComplaints.size(); }, 0.01));
        // Where no ad is expected, it is checked once, as waiting for one would use up the whole
        // time limit.
        EXPECT_EQ(hasAds ? Comes([&] { return HasAd(); }) : HasAd(), hasAds);
        EXPECT_EQ(Requests("api/queue").size(), requests);
        // Ends the test on a mismatch, because the loop below uses one index for both lists.
        ASSERT_EQ(complaints.size(), itsComplaints.size()) << fmt::format("{}", fmt::join(complaints, "\n"));
        for (std::size_t i = 0; i < complaints.size(); ++i) EXPECT_THAT(complaints[i], HasSubstr(itsComplaints[i]));
    }
}

TEST_F(OwnAdsTest, NeedASource)
{
    // One source is not set and the other is an existing class of the wrong kind. Each leaves the
    // game without ads and with one complaint.
    for (auto [source, complaint] : {std::pair("", "The waterfall source is not set!"),
                                     std::pair("Halvene.CrossPromo.CrossPromoService", "is not assignable to IWaterfallsSource!")}) {
        settings->waterfallsSource = source;
        complaints.clear();
        Start();
        EXPECT_FALSE(HasAd());
        EXPECT_THAT(complaints, ElementsAre(HasSubstr(complaint)));
    }
}

TEST_F(OwnAdsTest, TakeTurnsAsSoonAsTheirFilesAreThere)
{
    // Of the five, "gone" has no file and the app of "owned" is installed, so karts, golf and
    // chess remain, in this order.
    Answer("api/queue", {Queue("rewarded", {{"gone"}, {"karts"}, {"owned"}, {"golf"}, {"chess"}})});
    Answer("gone.png", {HttpServer::Reply("404 Not Found", "")});
    NotingAdDevice::apps = {"com.owned"};
    Start();
    ASSERT_TRUE(Comes([&] { return NextAd() == "karts"; })) << "one dead address does not matter";
    EXPECT_EQ(NextAd(), "karts") << "until it has been seen";
    // The next ad's picture is not fetched before the current one has been seen, unless
    // adsDownloadedInAdvance is raised as below.
    EXPECT_THAT(Requests("golf.png"), IsEmpty());
    Ads().GetAd(AdUnit::Rewarded)->Impress();
    EXPECT_TRUE(Comes([&] { return NextAd() == "golf"; }));
    Ads().GetAd(AdUnit::Rewarded)->Impress();
    EXPECT_TRUE(Comes([&] { return NextAd() == "chess"; }));
    EXPECT_EQ(Requests("page.html").size(), 1u) << "the ads share one page";
    // An ad for an installed app is passed over before anything is downloaded for it.
    EXPECT_THAT(Requests("owned.png"), IsEmpty());

    settings->rewardedConfiguration.adsDownloadedInAdvance = 5;
    Start();  // the downloaded files are still there
    ASSERT_TRUE(Comes([&] { return HasAd(); }));
    std::vector<std::string> order;
    // Four turns for three ads, so the last shows that the queue starts again from its beginning.
    for (int i = 0; i < 4; ++i) {
        order.push_back(NextAd());
        Ads().GetAd(AdUnit::Rewarded)->Impress();
    }
    EXPECT_THAT(order, ElementsAre("karts", "golf", "chess", "karts"));
    // One request over both starts: the second start used the file on the disk.
    EXPECT_EQ(Requests("karts.png").size(), 1u);
    // The files are all still there, but installed apps are checked again when an ad is asked for,
    // so none is left.
    NotingAdDevice::apps = {"com.owned", "com.golf", "com.karts", "com.chess"};
    EXPECT_EQ(NextAd(), "");
    EXPECT_FALSE(Ads().IsAdAvailable(AdUnit::Rewarded));
}

TEST_F(OwnAdsTest, InvalidAdsDoNotHideAValidOne)
{
    auto queue = Queue("rewarded", {{"karts"}});
    std::string wrong;
    // Each invalid ad ends with a comma, so that all 300 can stand in front of the valid one and
    // the list stays well formed.
    for (int i = 0; i < 300; ++i) wrong += fmt::format(R"({{"assets":{{"video":"nowhere{}","html":"nowhere"}}}},)", i);
    // Skips the four characters of the blank line that separates the headers from the body.
    auto body = queue.substr(queue.find("\r\n\r\n") + 4);
    body.insert(body.find('[') + 1, wrong);
    // Ok makes a new response, because the body is now longer than the one Queue answered with.
    Answer("api/queue", {Ok(body)});
    Start();
    EXPECT_TRUE(Comes([&] { return NextAd() == "karts"; }));
}

TEST_F(OwnAdsTest, ATapOpensNothingButPages)
{
    auto click = server.Url("click"), store = std::string("https://store.example/karts");
    auto refer = [](std::string_view to) { return HttpServer::Reply("302 Found", "", fmt::format("Location: {}\r\n", to)); };
    // Shows what is opened and how often the tracking address is called. A usable alternative is
    // opened whatever the tracking address answers, even if nobody answers there. Without one, the
    // store that a 302 refers to is opened, or else the tracking address itself, for instance when
    // the reference leads to a file. An alternative that is not a page opens nothing and even
    // prevents the call.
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
        // All cases share one start and one device, so the pages opened by the case before must
        // go.
        Device().opened.clear();
        Wait(Ads().ExecuteClickAsync(AdUnit::Rewarded, {.clickTrackingUrl = address, .alternativeClickUrl = alternative}));
        EXPECT_EQ(Device().opened, opened);
        // The total is raised within the comparison, so each case must reach this line for the
        // next one to be right.
        EXPECT_EQ(Requests("click").size(), calls += itsCalls);
    }
}

TEST_F(OwnAdsTest, ViewsWithoutATrackingUrlGoToTheServer)
{
    Start();
    auto see = [&](std::string address) { Wait(Ads().ExecuteImpression(AdUnit::EmbeddedSquare, {.impressionTrackingUrl = address})); };
    // The first answer is an error, so a view that is reported just once would leave one request
    // instead of two.
    Answer("seen", {HttpServer::Reply("500 Error", ""), Ok("")});
    see(server.Url("seen"));
    EXPECT_EQ(Requests("seen").size(), 2u);
    // An ad with a tracking address of its own is reported there and not to the server's events.
    EXPECT_THAT(Requests("api/event"), IsEmpty());
    see("");
    EXPECT_THAT(Requests("api/event"), ElementsAre(HasSubstr(R"("placement_name":"default")")));
    Core::GetService<Privacy::ConsentService>()->SetConsentStatus(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
    see("");
    // Still the one event from before: with analytics denied, the last view is not sent.
    EXPECT_EQ(Requests("api/event").size(), 1u);
}

// The log hides the identifier even if the server's response repeats it.
TEST_F(OwnAdsTest, TheLogHidesTheAdvertisingIdentifier)
{
    std::string log;
    // Listen returns the listener that was there before. It has to be put back at the end, because
    // this one writes to a local variable that is gone after the test.
    auto listener = Engine::Console::Listen([&](Engine::ConsoleLevel, std::string_view text) { log += text; });
    auto device = Read<AdvertisingId::AdvertisingIdConfigNode>();
    for (auto status : {Privacy::ConsentStatus::Granted, Privacy::ConsentStatus::Denied}) {
        device->editorAdvertisingIdConsentStatus = status;
        Start();
        auto id = Wait(Core::GetService<AdvertisingId::AdvertisingIdService>()->GetAdvertisingIdInfoAsync()).Id;
        // The complaint about a 400 quotes the response, so the identifier could get into the log
        // that way too.
        auto repeated = HttpServer::Reply("400 Bad Request", "who is " + id + "?");
        Answer("api/event", {repeated});
        Wait(Ads().ExecuteImpression(AdUnit::Banner, {}));
        bool isTold = status == Privacy::ConsentStatus::Granted;
        EXPECT_THAT(Requests("api/event").back(), HasSubstr(isTold ? id : "00000000-0000-0000-0000-000000000000"));
        // Proves that the response was logged at all; otherwise the check for the missing
        // identifier would pass on an empty log.
        EXPECT_THAT(log, HasSubstr("who is"));
        if (isTold) EXPECT_THAT(log, Not(HasSubstr(id)));
        // Otherwise the text of the first round would satisfy the check of the second.
        log.clear();
    }
    Engine::Console::Listen(listener);
}

TEST_F(OwnAdsTest, NothingIsRequestedBeforeThePlayerAnswers)
{
    using enum Privacy::ConsentStatus;
    auto device = Read<AdvertisingId::AdvertisingIdConfigNode>();
    Answer("api/queue", {Queue("rewarded", {{"karts"}})});
    device->editorAdvertisingIdConsentStatus = Unknown;
    Start();
    // Time passes without a request, because the device has not yet said whether the identifier
    // may be used.
    Step(20);
    EXPECT_THAT(Requests("api/queue"), IsEmpty());
    for (auto status : {Denied, Granted}) {
        device->editorAdvertisingIdConsentStatus = status;
        // Asks for the identifier again, so that the changed status is noticed without a new
        // start.
        Wait(Core::GetService<AdvertisingId::AdvertisingIdService>()->GetAdvertisingIdInfoAsync());
        EXPECT_TRUE(Comes([&] { return HasAd(); }));
    }
    // Denied comes first and is an answer too: the queue is requested with an identifier of zeros.
    // Granted afterwards causes no second request.
    EXPECT_THAT(Requests("api/queue"), ElementsAre(HasSubstr(R"({"idfa":"00000000-0000-0000-0000-000000000000","idfv":null,)"
                                                             R"("app_id":"com.tarnwick.pellaro",)")));
}

}  // namespace
