// What is reported about ads, also without a connection.
#include "publisher/vantakit/vantakit.h"
#include "tests/publisher/ad_mechanisms/ad_events_test.h"
#include "tests/support/http_server.h"

using namespace Halvene;
using namespace Dravendt::Vantaplay;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct AnalyticsTrackerTest : AdEventsTest {
    void Start(const std::string& probeAddress)
    {
        AdEventsTest::Start(fmt::format(R"("adAnalytics": {{"probeAddress": "{}"}})", probeAddress));
    }
};

TEST_F(AnalyticsTrackerTest, ReportsFilledAndShownAds)
{
    Start("");
    // Reported at the first start only; the second start below finds that it has been said
    // already.
    EXPECT_THAT(Events(), ElementsAre("no_tablet()")) << "there is no display";
    Step(60);
    Events();
    auto& vantakit = *Core::GetService<Vantakit>();
    vantakit.Videos().VideoCachedSuccessfulEvent.Raise();
    vantakit.Videos().VideoDisplayEvent.Raise("rv_test");
    // The cancelling event carries no placement, so the location in "ad_video" comes from the
    // display before it. The expected list also has a further "ad_fill" before the interstitial.
    vantakit.Videos().VideoCanceledEvent.Raise();
    vantakit.Interstitials().InterstitialDisplayEvent.Raise("menu");
    EXPECT_THAT(Events(),
                ElementsAre("ad_fill(ad_type: rewarded)", "ad(ad_type: rewarded, ad_location: rv_test)", "ad_video(ad_location: rv_test)",
                            "ad_fill(ad_type: rewarded)", "ad(ad_type: interstitial, ad_location: menu)"));
    Start("");
    EXPECT_THAT(Events(), IsEmpty()) << "it is still no tablet";
}

TEST_F(AnalyticsTrackerTest, FailuresAreReportedOnlyOnline)
{
    // Counts the probes that reach the working server. One row uses it and raises one failure, so
    // exactly one is expected at the end.
    std::atomic<int> asked = 0;
    HttpServer server([&](const std::string&) { return ++asked, HttpServer::Reply("200 OK", "hello"); });
    HttpServer broken([&](const std::string&) { return HttpServer::Reply("503 Service Unavailable", ""); });
    HttpServer endless([](const std::string&) { return std::string(); });
    // A failure is reported only if the probe gets a good answer. A server that replies badly
    // leads to a complaint instead, and the last two rows to neither.
    struct Case {
        std::string probeAddress;
        bool isReported;
        std::vector<std::string> complaints;
    } cases[] = {
        {server.Url(), true, {}},
        {broken.Url(), false, {"No internet connection"}},
        {endless.Url(), false, {"No internet connection"}},
        {"", false, {}},
        {"http://pellaro.example/", false, {}},
    };
    for (auto& row : cases) {
        SCOPED_TRACE(row.probeAddress);
        Start(row.probeAddress);
        Step(60);
        Events();
        Core::GetService<Vantakit>()->Videos().VideoFailEvent.Raise("rv_test");
        // The report has to wait for the probe, so nothing may be there directly after the
        // failure.
        EXPECT_THAT(Events(), IsEmpty());
        // Ends early with the first complaint or event. Rows that expect a server's answer get up
        // to 7 seconds of real time, 700 rounds of 10 milliseconds; the others only run through
        // their frames.
        for (int i = 0; i < 700 && complaints.empty() && Core::GetService<EventsOfTest>()->events.empty(); ++i) {
            Step();
            std::this_thread::sleep_for(std::chrono::milliseconds(row.isReported || !row.complaints.empty() ? 10 : 0));
        }
        // The flag serves as the number of copies: one event or none.
        EXPECT_EQ(Events(), std::vector<std::string>(row.isReported, "ad_fail(ad_type: rewarded, ad_location: rv_test)"));
        EXPECT_EQ(std::exchange(complaints, {}), row.complaints);
    }
    EXPECT_EQ(asked, 1);
}

}  // namespace
