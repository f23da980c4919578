// What ads earn: milestones for analytics, and a record of each ad for a service that may fail or be unreachable.
#include "engine/files/preferences.h"
#include "publisher/sdk/mediation_sdk.h"
#include "tests/publisher/ad_mechanisms/ad_events_test.h"
#include "tests/support/http_server.h"

using namespace Halvene;
using namespace Dravendt::Vantaplay;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct AdRevenueTest : AdEventsTest {
    void Start(const std::string& address)
    {
        AdEventsTest::Start(fmt::format(R"("adImpressions": {{"address": "{}"}})", address));
        // What the start itself reports is dropped, so that a test sees only the effects of its
        // own calls.
        Step(30);
        Events();
    }
    std::vector<std::string> Events()  // the milestones
    {
        auto events = AdEventsTest::Events();
        std::erase_if(events, [](auto& event) { return !event.starts_with("ad_revenue_"); });
        // Keeps the name before the parameters. The bracket is there in each event, because the
        // recording service adds it even without parameters.
        for (auto& event : events) event.resize(event.find('('));
        return events;
    }
    // Raises the event of the mediation directly, so no ad has to be loaded or shown to earn
    // something.
    void Earn(double revenue, std::string placement = "rv_test")
    {
        Core::GetService<IMediationSdk>()->ImpressionDataReady.Raise({.placement = std::move(placement), .revenue = revenue});
    }
    // The records that still wait are kept under this key, and the key goes when the last one has
    // been delivered.
    static bool HasQueue() { return Engine::Preferences::Current().Get("MP_IMP_LIST").has_value(); }
};

TEST_F(AdRevenueTest, ReportsEachMilestone)
{
    Start("");
    Earn(0.05);
    EXPECT_THAT(Events(), IsEmpty());
    // The sum is now 0.10, which reaches the first milestone; the next cent makes it 0.11 and
    // passes it. These are two different events.
    Earn(0.05);
    EXPECT_THAT(Events(), ElementsAre("ad_revenue_0_10_usd")) << "reached, but not passed";
    Earn(0.01);
    EXPECT_THAT(Events(), ElementsAre("ad_revenue_over_0_1"));
    Start("http://pellaro.example/");
    // The sum outlives the new start: 0.11 and 0.2 make 0.31, which passes both 0.2 and 0.3.
    // Counted from zero, 0.2 would not have come so far.
    Earn(0.2);
    EXPECT_THAT(Events(), ElementsAre("ad_revenue_over_0_2", "ad_revenue_over_0_3", "ad_revenue_0_20_usd", "ad_revenue_0_30_usd"));
    EXPECT_FALSE(HasQueue()) << "there is no address to which it may go";
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(AdRevenueTest, EachRecordArrivesOnceAndInItsOrder)
{
    std::atomic<bool> isDown = true;
    std::atomic<int> failures = 0;
    std::vector<std::string> arrived;
    std::atomic<bool> wasSentElsewhere = false;
    HttpServer elsewhere([&](const std::string&) { return wasSentElsewhere = true, HttpServer::Reply("200 OK", ""); });
    // Three ways to fail: an error status, a reply that is not HTTP, and a redirection that must
    // not be followed. The counter goes through them in turn.
    const std::string wrong[] = {HttpServer::Reply("500 Internal Server Error", ""), "nonsense\r\n\r\n",
                                 HttpServer::Reply("307 Temporary Redirect", "", "Location: " + elsewhere.Url() + "\r\n")};
    HttpServer server([&](const std::string& request) {
        if (isDown) return wrong[failures++ % std::size(wrong)];
        arrived.push_back(request);
        // The first two records are refused, one in the text of a good reply and one by its
        // status. Both count as delivered: sending them again would hold up the rest for good, so
        // they only lead to complaints.
        if (arrived.size() == 1) return HttpServer::Reply("200 OK", R"({"status":"error","message":"unknown game"})");
        if (arrived.size() == 2) return HttpServer::Reply("422 Unprocessable Content", "");
        return HttpServer::Reply("200 OK", R"({"status":"ok"})");
    });
    // Each round passes 0.1 seconds for the game but only a millisecond for the server, so pauses
    // between attempts go by quickly.
    auto stepUntil = [&](auto condition) {
        for (int i = 0; i < 3000 && !condition(); ++i) {
            Step(1, 0.1);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_TRUE(condition());
    };
    // A stored list that cannot be read must cost one complaint and not prevent new records from
    // being queued.
    Engine::Preferences::Current().Set("MP_IMP_LIST", "{[");
    Start(server.Url());
    for (auto placement : {"first", "second", "third"}) Earn(0.01, placement);
    // By now each kind of failure has occurred at least once, and no record may be lost.
    stepUntil([&] { return failures >= 3; });
    auto withoutSlash = server.Url();
    // The address must work with and without its last slash. The new start also proves that the
    // three waiting records were stored.
    withoutSlash.pop_back();
    Start(withoutSlash);
    isDown = false;
    Earn(0.01, "fourth");
    stepUntil([] { return !HasQueue(); });
    EXPECT_FALSE(wasSentElsewhere);
    EXPECT_THAT(arrived, ElementsAre(HasSubstr("first"), HasSubstr("second"), HasSubstr("third"), HasSubstr("fourth")));
    EXPECT_THAT(arrived[0], HasSubstr("POST /send-data/ironsource/v1"));
    EXPECT_THAT(arrived[0], HasSubstr(R"("ad_mediation":"IronSource")"));
    EXPECT_THAT(complaints,
                ElementsAre(HasSubstr("impression list"), HasSubstr("Server Error :: unknown game"), HasSubstr("HTTP status 422")));
}

}  // namespace
