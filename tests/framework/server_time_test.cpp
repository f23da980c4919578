/*
 * Runs the server time service against a local HTTP server whose answers the tests prepare. The
 * fixture registers the framework and points the settings at the server; initialization then sends
 * the first request by itself. Tests step through frames until a time has arrived, and count
 * requests to see how often the service tries.
 */
#include "framework/classes.h"
#include "framework/server_time/server_date_time.h"
#include "framework/server_time/server_date_time_config.h"
#include "tests/support/framework.h"
#include "tests/support/http_server.h"

using namespace Halvene;

namespace {

constexpr Engine::Ticks evening = 638'739'450'050'000'000;  // 31 January 2025, 18:30:05 UTC

struct ServerTimeTest : FrameworkTest {
    ServerTimeTest()
    {
        AddFrameworkClasses();
        AddFrameworkServices(services);
        framework.emplace(services);
        settings->requestProcessor = "Halvene.ServerTime.EngineWebRequestTimeRequest";
        // The members are built before this body runs, so the server already has its address. The
        // settings must be complete before the service starts.
        settings->requestURL = server.Url();
    }
    ServerDateTime& Start()
    {
        Wait(Core::Initialize());
        return *Core::GetService<ServerDateTime>();
    }

    // The handler of the server uses this list and the counter, so both are declared before it and
    // destroyed after it.
    std::vector<std::string> answers;  // the next one last; empty: the server does not respond
    int requests = 0;
    HttpServer server{[this](const std::string&) {
        ++requests;
        if (answers.empty()) return HttpServer::Reply("503 Service Unavailable", "");
        auto answer = answers.back();
        answers.pop_back();
        return HttpServer::Reply("200 OK", answer);
    }};
    std::shared_ptr<ServerTime::ServerDateTimeConfigNode> settings =
        Core::Config().GetDeserializedPropertyTree<ServerTime::ServerDateTimeConfigNode>(ServerTime::ServerDateTimeConfigNode::ConfigKey);
};

TEST_F(ServerTimeTest, GoesOnFromTheServersResponse)
{
    // The unreadable answer goes out first, so the time arrives with the second request.
    answers = {"2025-01-31T18:30:05Z", "<html>"};
    auto& service = Start();
    std::string noTime;
    service.ParseError().Join([&](const std::string& message) { noTime = message; });
    // Until the first response the time is 0.
    EXPECT_EQ(service.Current(), 0);
    while (!service.WasReceived()) Step(1, 0.1);
    EXPECT_EQ(requests, 2);
    EXPECT_THAT(noTime, testing::EndsWith("Received data: <html>"));
    EXPECT_EQ(service.Received(), evening);
    auto before = service.Current();
    // The service moves on with the local clock. The margin of 10 ticks absorbs rounding.
    time.seconds += 90;
    EXPECT_NEAR(static_cast<double>(service.Current() - before), 90.0 * Engine::ticksPerSecond, 10);
    // The answers are used up, so the server replies 503 and the request fails.
    EXPECT_FALSE(Wait(service.ResendDateTimeSetRequest()));
}

TEST_F(ServerTimeTest, RetriesForeverOnlyUntilTheFirstResponse)
{
    auto& service = Start();
    EXPECT_FALSE(Wait(service.RefreshDateTimeFromServer()));  // the first request is pending
    // The month comes first in this format, and the result is the same moment as before.
    answers = {"01/31/2025 18:30:05"};
    while (!service.WasReceived()) Step(1, 0.1);
    int before = requests;
    EXPECT_FALSE(Wait(service.RefreshDateTimeFromServer()));
    // Once a time is known, a refresh gives up after two attempts. The explicit request below
    // makes its four, which brings the total to 6.
    EXPECT_EQ(requests - before, 2);
    EXPECT_FALSE(Wait(service.RequestDateTime(0.1f, 4)));
    EXPECT_EQ(requests - before, 6);
    // Failed requests do not disturb the time already received.
    EXPECT_EQ(service.Received(), evening);
}

}  // namespace
