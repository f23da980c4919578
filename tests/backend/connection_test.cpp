/*
 * Runs a small HTTP server that can be switched off, and checks that the connection flag of the
 * backend model follows it once the backend is ready.
 */
#include "backend/start/connection_check.h"
#include "tests/support/data.h"
#include "tests/support/http_server.h"
#include "toolkit/waits/task_waits.h"

#include <atomic>

namespace {

struct ConnectionTest : DataTest {};

TEST_F(ConnectionTest, FollowsTheServersAvailability)
{
    // The server's handler reads this while the test changes it, hence the atomic.
    std::atomic<bool> isThere = true;
    HttpServer server([&](const std::string&) { return HttpServer::Reply(isThere ? "200 OK" : "503 Service Unavailable", ""); });
    // Has to be set before Start(). The short pause of 0.1 seconds between probes keeps the waits
    // below short.
    configuration = R"(,"connection":{"probeAddress":")" + server.Url() + R"(","secondsBetweenProbes":0.1})";
    Start();
    Tarnwick::Backend::BackendModel model;
    Tarnwick::Backend::BackendCheckConnectionSystem check(model);
    check.Initialize();
    Step(60);
    EXPECT_FALSE(model.HasConnection.Value()) << "the server is not asked before the backend is ready";
    model.IsBackendReady.SetValue(true);
    for (bool expected : {true, false, true}) {
        isThere = expected;
        Wait(Tarnwick::WaitUntil([&] { return model.HasConnection.Value() == expected; }, {}));
    }
    EXPECT_THAT(complaints, testing::IsEmpty());
}

}  // namespace
