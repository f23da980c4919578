// Values and patches from a server that may be slow, wrong, gone or hostile.
#include "data/classes.h"
#include "framework/classes.h"
#include "framework/core/services_facade_config.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "tests/support/framework.h"
#include "tests/support/http_server.h"

#include <atomic>
#include <mutex>

using namespace Halvene;
using namespace Halvene::Firebase;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Pair;

namespace {

// A service interface whose failure to initialize also fails the initialization of the core,
// because the flag below is true. ReplaceAPatchThatPreventsTheStart needs such a service to turn a
// bad value into a failed start.
struct IFragile {
    static constexpr ServiceTypeKey TypeKey{"fragileType", "(anonymous namespace).Fragile"};
    static constexpr bool FailCoreInitializationOnServiceInitializationFail = true;
    virtual ~IFragile() = default;
};
struct Fragile final : CoreService, IFragile {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override
    {
        // Reads the live value, after a patch may have changed it, so the server's answer decides
        // whether the start succeeds.
        if (Core::Config().GetProperty("BuildInfo/version")->Value() == "broken") throw std::runtime_error("the version is broken");
    }
};

// Runs the framework against a local HTTP server. A test sets the response with Answer, starts or
// restarts with Start, then reads what reached the configuration through Live.
struct RemoteValuesTest : FrameworkTest {
    RemoteValuesTest()
    {
        // Only registers classes and services. The framework itself is created in Start, so that a
        // test can choose the server's answer and add services before it.
        AddFrameworkClasses();
        Data::AddDataClasses();
        AddFrameworkServices(services);
        Data::AddDataServices(services);
        AddPublisherServices(services);
        Privacy::GrantEverything();
    }
    // Starts as after the device was switched on: the configuration is read again.
    bool Start(bool waits = false)
    {
        // The running framework goes first, so none of its services is left when the configuration
        // under them is reset.
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        settings = Core::Config().GetDeserializedPropertyTree<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode::ConfigKey);
        // Both nodes must be changed after the reset, which would discard the changes, and before
        // the framework is created, so that the services find the local address and the wish to
        // wait.
        settings->address = server.Url();
        facade = Core::Config().GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode::ConfigKey);
        facade->waitForRemoteConfig = waits;
        framework.emplace(services);
        return Wait(Core::Initialize());
    }
    FirebaseRemoteConfigService& Service() { return *Core::GetService<FirebaseRemoteConfigService>(); }
    static std::string Live(std::string_view path) { return Core::Config().GetProperty(path)->Value(); }
    static std::string Patch(std::string_view version)
    {
        // The diff is JSON inside a JSON string, so its quotes are escaped once more, and doubled
        // braces give single ones. Patch("2.0") becomes
        // {"CORE_CONFIG_DIFF":"{\"BuildInfo\":{\"version\":\"2.0\"}}","SafeModeVersion":2}.
        return fmt::format(R"({{"CORE_CONFIG_DIFF":"{{\"BuildInfo\":{{\"version\":\"{}\"}}}}","SafeModeVersion":2}})", version);
    }

    // Sets the response from now on; if empty, the server does not respond. Its thread may still be busy with the last request.
    void Answer(std::string text)
    {
        std::lock_guard changing(answering);
        answer = std::move(text);
    }

    std::mutex answering;
    std::string answer;
    std::atomic<int> requests = 0;
    // The handler runs on the server's thread, hence the atomic counter and the lock around the
    // copy of the answer. The server is declared after the members it uses, so it is destroyed
    // before them.
    HttpServer server{[this](const std::string&) {
        ++requests;
        std::lock_guard reading(answering);
        return answer;
    }};
    std::shared_ptr<FirebaseRemoteConfigConfigNode> settings;
    std::shared_ptr<ServicesFacadeConfigNode> facade;
};

TEST_F(RemoteValuesTest, ReachTheConfigurationAndStayThere)
{
    Answer(HttpServer::Reply("200 OK", Patch("2.0")));
    ASSERT_TRUE(Start(true));
    EXPECT_EQ(Live("BuildInfo/version"), "2.0") << "the services have waited for it";
    EXPECT_THAT(Service().RemoteConfig(), Contains(Pair("SafeModeVersion", "2")));

    // Within the hour neither the start nor an explicit fetch may ask the server again, so the new
    // answer stays unseen and the count stays at 1.
    Answer(HttpServer::Reply("200 OK", Patch("3.0")));
    ASSERT_TRUE(Start());
    Wait(Service().FetchRemoteConfig());
    EXPECT_EQ(requests, 1) << "an hour has not passed";
    EXPECT_THAT(Service().RemoteConfig(), Contains(Pair("SafeModeVersion", "2")));
    // Moves the clock one hour on, which makes the stored values old enough to be fetched again.
    time.start += 3600 * Engine::ticksPerSecond;
    ASSERT_TRUE(Start());
    EXPECT_EQ(Live("BuildInfo/version"), "2.0") << "this start did not wait for new values";
    Wait(Service().FetchRemoteConfig());
    EXPECT_EQ(Live("BuildInfo/version"), "3.0");
    // The last fetch now lies in the future and the server is silent. The stored 3.0 must still be
    // used, without a complaint.
    time.start -= 24 * 3600 * Engine::ticksPerSecond;  // the clock was wrong
    Answer("");
    ASSERT_TRUE(Start());
    EXPECT_EQ(Live("BuildInfo/version"), "3.0");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(RemoteValuesTest, NeverPreventTheStartOfTheGame)
{
    // In order: no response, a body of 3 MiB of spaces, an error status with a valid patch, a
    // redirect, an empty body, text that is not JSON, an array instead of an object, and 100,000
    // nested braces, which could exhaust the stack of a recursive parser.
    const std::string answers[] = {
        "",
        "HTTP/1.1 200 OK\r\n\r\n" + std::string(3 << 20, ' '),
        HttpServer::Reply("503 Service Unavailable", Patch("2.0")),
        HttpServer::Reply("302 Found", "", "Location: https://pellaro.example/\r\n"),
        HttpServer::Reply("200 OK", ""),
        HttpServer::Reply("200 OK", "<html>"),
        HttpServer::Reply("200 OK", "[1,2]"),
        HttpServer::Reply("200 OK", std::string(100'000, '{') + "}"),
    };
    for (auto& given : answers) {
        // Shortened because two of the answers are far too long to print.
        SCOPED_TRACE(given.substr(0, 80));
        Answer(given);
        complaints.clear();
        // The clock stands still between the rows, so a failed download must not count as the
        // hourly one. The two complaints expected in each row show that it was tried again.
        ASSERT_TRUE(Start(true));
        EXPECT_EQ(Live("BuildInfo/version"), "1.0");
        EXPECT_FALSE(Service().IsRemoteConfigLoaded());
        EXPECT_THAT(complaints, ElementsAre(HasSubstr("cannot be loaded"), HasSubstr("Downloading Firebase Remote Config failed.")));
    }
}

TEST_F(RemoteValuesTest, BreakNothingWithAWrongPatch)
{
    // The response itself is valid JSON here, but the patch is not: plain text, a diff cut short,
    // values of the wrong type, an object where a string belongs, null and a number. The packaged
    // version 1.0 must survive each of them.
    for (std::string patch : {R"("nonsense")", R"("{\"BuildInfo\":")", R"("{\"BuildInfo\":{\"version\":{\"a\":1},\"build\":\"x\"}}")",
                              R"({"BuildInfo":{"version":"2.0"}})", "null", "7"}) {
        SCOPED_TRACE(patch);
        Answer(HttpServer::Reply("200 OK", "{\"CORE_CONFIG_DIFF\":" + patch + "}"));
        // Without the extra hour, a response accepted in an earlier round could keep the next
        // patch from being fetched.
        time.start += 3600 * Engine::ticksPerSecond;
        ASSERT_TRUE(Start(true));
        EXPECT_EQ(Live("BuildInfo/version"), "1.0");
    }
}

// A patch that keeps the game from starting is replaced by the next one.
TEST_F(RemoteValuesTest, ReplaceAPatchThatPreventsTheStart)
{
    services.Add<Fragile, IFragile>();
    Answer(HttpServer::Reply("200 OK", Patch("broken")));
    EXPECT_FALSE(Start(true));
    Answer(HttpServer::Reply("200 OK", Patch("2.0")));
    time.start += 3600 * Engine::ticksPerSecond;
    // This start does not wait, so it still fails on the stored "broken" patch. The download must
    // go on despite the failure, and the loop below steps until the new patch has arrived.
    EXPECT_FALSE(Start());
    while (Live("BuildInfo/version") == "broken") Step();
    // Succeeds with Fragile still registered, because the version is now "2.0".
    EXPECT_TRUE(Start());
}

}  // namespace
