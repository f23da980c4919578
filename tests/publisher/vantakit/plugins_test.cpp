// The publisher's plug-ins, once the configuration names them, and the social network behind them.
#include "engine/flows/completion.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/social/social_provider.h"
#include "publisher/vantakit/plugins_service.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

using namespace Halvene;
using namespace Halvene::VantakitPlugins;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Records what the social network is told, asked and sent. Start and Ask stay open until the test
// completes them, while LogIn and Send answer by themselves.
struct NetworkOfTest final : CoreService, ISocialSdk {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    Engine::Task<> Start(const SocialStart& start) override
    {
        told.push_back(start.applicationIdentifier);
        return started.Task();
    }
    void SetDataProcessingOptions(const std::vector<std::string>& limits) override
    {
        told.push_back(fmt::format("{} limits", limits.size()));
    }
    void SetAdvertiserTracking(bool isAllowed) override { told.push_back(isAllowed ? "tracking" : "no tracking"); }
    Engine::Task<std::optional<FacebookAccessToken>> LogIn(const std::vector<std::string>&) override
    {
        // The empty value means a log-in that gave no token.
        return AnswerLater(std::optional<FacebookAccessToken>());
    }
    void LogOut() override {}
    bool IsLoggedIn() const override { return isLoggedIn; }
    Engine::Task<std::string> Ask(const GraphCall& call) override
    {
        asked.push_back(call.path);
        // Each question gets its own completion, so answers[i] belongs to asked[i].
        return answers.emplace_back().Task();
    }
    Engine::Task<std::string> Send(const AppRequest& request) override
    {
        // The size of the title is recorded instead of its text, which makes a shortened title
        // easy to see.
        sent.push_back(fmt::format("{} {} {}", request.title.size(), request.message, request.recipients.size()));
        // The request is already in the list, so the size is its number counted from 1. With
        // refused = 2 the second one is cancelled; the default of 0 matches none.
        return AnswerLater(std::string(sent.size() == refused ? R"({"cancelled": true, "request": "1"})" : R"({"request": "1"})"));
    }
    void ShareLink(const std::string&, const std::string&, const std::string&, const std::string&) override {}

    bool isLoggedIn = false;
    std::vector<std::string> told, asked, sent;
    Engine::Completion<> started;
    std::vector<Engine::Completion<std::string>> answers;
    std::size_t refused = 0;
};

struct PluginsTest : FrameworkTest {
    PluginsTest()
    {
        AddPublisherServices(services);
        services.Add<NetworkOfTest, ISocialSdk>();
        // Besides the test's types, this sets remote values directly in the configuration, so no
        // server is needed. It must be applied before the framework is created.
        constexpr auto patch = R"({{"servicesFacade": {{"servicesConfig": {{"pluginsServiceType": "{}", "socialSdkType": "{}"}}}},
                                    "core_firebaseRemoteConfig": {{"values": {{"colour": "green", "empty": ""}}}}}})";
        Config::ConfigTools::ApplyPatch(fmt::format(patch, Engine::FullName<VantakitPluginsService>(), Engine::FullName<NetworkOfTest>()),
                                        false);
        Privacy::GrantEverything();
        framework.emplace(services);
        // EXPECT rather than ASSERT, because a fatal assertion returns from the function and
        // cannot be used in a constructor.
        EXPECT_TRUE(Wait(Core::Initialize()));
        Step(5);
    }
    VantakitPluginsService& plugins() { return *Core::GetService<VantakitPluginsService>(); }
    NetworkOfTest& network() { return *Core::GetService<NetworkOfTest>(); }
};

TEST_F(PluginsTest, KnowTheRemoteValues)
{
    EXPECT_EQ(Core::Plugins()->GetParameter("colour"), "green");
    EXPECT_EQ(plugins().GetParameter("colour", "red"), "green");
    // An empty value is treated like a missing one, so the caller's default applies to both.
    EXPECT_EQ(plugins().GetParameter("empty", "red"), "red");
    EXPECT_EQ(plugins().GetParameter("missing", "red"), "red");
}

TEST_F(PluginsTest, InviteAnyNumberOfFriends)
{
    // Both sizes exceed what one request takes: the title of 60 characters is cut to 50, and the
    // 120 friends are split into requests of 50, 50 and 20.
    Invitation invitation{std::string(60, 's'), "Come! ", "https://pellaro.example", std::vector<std::string>(120, "friend")};
    EXPECT_TRUE(Wait(plugins().Social().Invite(invitation)));
    const std::string message = "50 Come! https://pellaro.example ";
    EXPECT_THAT(std::exchange(network().sent, {}), ElementsAre(message + "50", message + "50", message + "20"));
    // The list was emptied above, so counting starts at 1 again. The second request is refused,
    // the invitation fails as a whole, and the third request is never sent.
    network().refused = 2;
    EXPECT_FALSE(Wait(plugins().Social().Invite(invitation)));
    EXPECT_EQ(network().sent.size(), 2u);
}

TEST_F(PluginsTest, SendTheNetworkOneRequestAtATime)
{
    auto& social = plugins().Social();
    // The three requests are made at once, but the network sees just the first. Each of the others
    // has to wait for the answer before it.
    auto first = social.GraphRequest({.path = "first"}), second = social.GraphRequest({.path = "second"});
    auto name = social.GetUserName();
    EXPECT_THAT(network().asked, ElementsAre("first"));
    // An answer with an error object is passed on as the error, and it still lets the next request
    // go out.
    network().answers[0].Complete(R"({"error": {"code": 190}})");
    EXPECT_EQ(Wait(first).error, R"({"error": {"code": 190}})");
    EXPECT_THAT(network().asked, ElementsAre("first", "second"));
    // An empty answer is an error too, with a text of its own.
    network().answers[1].Complete("");
    EXPECT_EQ(Wait(second).error, "FB_RESULT_IS_EMPTY");
    // The name was asked for in its turn, but without a log-in the valid answer is not used.
    network().answers[2].Complete(R"({"name": "Ada"})");
    EXPECT_EQ(Wait(name), std::nullopt) << "not logged in";
    network().isLoggedIn = true;
    // The queue is empty now, so the question reaches the network at once and answers[3] exists on
    // the next line.
    name = social.GetUserName();
    network().answers[3].Complete(R"({"name": "Ada"})");
    EXPECT_EQ(Wait(name), "Ada");
}

TEST_F(PluginsTest, PassTheConsentToTheNetwork)
{
    using namespace Privacy;
    // A reference, so that the exchanges below empty the network's own list.
    auto& told = network().told;
    EXPECT_THAT(told, IsEmpty()) << "no application is set for the network";
    PreferencesConsentStatusData answers;
    // The constructor has granted everything; the policy has to be open again for the first part
    // of this test.
    answers.SetConsentStatus(ConsentType::PrivacyPolicy, ConsentStatus::Unknown);
    // A second provider on the same network, this time with an application. It starts the network
    // at once, but consent has to wait until the start is complete.
    Dravendt::Vantaplay::SocialProvider provider(network(), "pellaro");
    provider.TellConsent();
    EXPECT_THAT(std::exchange(told, {}), ElementsAre("pellaro")) << "the network has not started yet";
    bool hasStarted = false;
    provider.Started.Subscribe([&] { hasStarted = true; });
    // The provider goes on within this call, so the event and the tracking state are checked
    // without a step. No limits are sent while the policy is unanswered.
    network().started.Complete();
    EXPECT_TRUE(hasStarted);
    EXPECT_THAT(std::exchange(told, {}), ElementsAre("tracking")) << "the device, not the player, answers for tracking";
    answers.SetConsentStatus(ConsentType::PrivacyPolicy, ConsentStatus::Granted);
    provider.TellConsent();
    provider.TellConsent();
    // Consent is told twice: the data limits are sent once, the tracking state each time.
    EXPECT_THAT(told, ElementsAre("0 limits", "tracking", "tracking"));
}

}  // namespace
