// Which of the publisher's services start, and when.
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/vantakit/vantakit.h"
#include "tests/publisher/sdk/attribution_of_test.h"
#include "tests/publisher/sdk/mediation_of_test.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

using namespace Halvene;
using namespace Dravendt::Vantaplay;
using Privacy::ConsentType;
using enum Privacy::ConsentStatus;

namespace {

// Starts the publisher's services with test versions of the ads and the attribution, under chosen
// consents and packaged settings, and shows through their start members who was started and with
// what.
struct StartOfServicesTest : FrameworkTest {
    // Starts as the program does, packaged with these settings.
    void Start(Privacy::ConsentStatus analytics, Privacy::ConsentStatus policy, std::initializer_list<const char*> settings = {})
    {
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        // A fresh list, since the same services are added on each start.
        services = {};
        AddPublisherServices(services);
        services.Add<MediationOfTest, IMediationSdk>();
        services.Add<AttributionOfTest, IAttributionSdk>();
        constexpr auto choice = R"({{"servicesFacade":{{"servicesConfig":{{"mediationSdkType":"{}","attributionSdkType":"{}"}}}}}})";
        Config::ConfigTools::ApplyPatch(fmt::format(choice, Engine::FullName<MediationOfTest>(), Engine::FullName<AttributionOfTest>()),
                                        false);
        // The two answers have to follow this call, which would otherwise overwrite them with a
        // grant.
        Privacy::GrantEverything();
        answers.SetConsentStatus(ConsentType::Analytics, analytics);
        answers.SetConsentStatus(ConsentType::PrivacyPolicy, policy);

        std::string list;
        // Splits at the first equals sign, which each setting must contain:
        // "wait_for_deeplink=TRUE" becomes the key wait_for_deeplink with the string TRUE. The
        // text is not escaped, so it must not hold XML signs.
        for (std::string setting : settings) {
            auto end = setting.find('=');
            list += fmt::format("<key>{}</key><string>{}</string>", setting.substr(0, end), setting.substr(end + 1));
        }
        Engine::WriteFile(folder.path / "Android/AndroidConfiguration.plist", "<plist><dict>" + list + "</dict></plist>");
        // The services find the settings file because the assets directory points to the test's
        // folder while they initialize. The real directory is put back before the first frames.
        auto assets = std::exchange(world.directories.assets, folder.path);
        framework.emplace(services);
        ASSERT_TRUE(Wait(Core::Initialize()));
        world.directories.assets = assets;
        Step(5);
    }
    static MediationOfTest& Ads() { return *Core::GetService<MediationOfTest>(); }
    static AttributionOfTest& Source() { return *Core::GetService<AttributionOfTest>(); }

    Privacy::PreferencesConsentStatusData answers;
};

TEST_F(StartOfServicesTest, StartsOnlyServicesThatThePlayerAllows)
{
    // An unanswered analytics question holds back both services, while a refusal does not. Denied
    // analytics only removes the player's identifier, and a denied policy only removes the consent
    // given to the ads.
    struct Case {
        Privacy::ConsentStatus analytics, policy;
        bool hasStarted, isPlayerKnown, mayAdsBeChosen;
    } cases[] = {
        {Unknown, Granted, false, false, false},
        {Granted, Granted, true, true, true},
        {Denied, Granted, true, false, true},
        {Granted, Denied, true, true, false},
    };
    for (auto& row : cases) {
        SCOPED_TRACE(fmt::format("analytics {}, policy {}", Engine::NameOf(row.analytics), Engine::NameOf(row.policy)));
        Start(row.analytics, row.policy);
        EXPECT_EQ(Source().start.has_value(), row.hasStarted);
        EXPECT_EQ(Ads().start.has_value(), row.hasStarted);
        // The first operand guards the access to an empty optional when nothing was started.
        EXPECT_EQ(Source().start && !Source().start->customerIdentifier.empty(), row.isPlayerKnown);
        EXPECT_EQ(Ads().start && Ads().start->hasConsent, row.mayAdsBeChosen);
    }
    Start(Unknown, Granted);
    // The status is stored before the event is raised, so a listener that reads it finds the new
    // answer. Both services must then start without a restart of the program.
    answers.SetConsentStatus(ConsentType::Analytics, Denied);
    Core::GetService<Privacy::IConsentService>()->ConsentStatusChanged().Raise(ConsentType::Analytics, Denied);
    Step(5);
    EXPECT_TRUE(Source().start && Ads().start) << "the player has answered";
}

TEST_F(StartOfServicesTest, WaitsForTheAttributionOfThePlayer)
{
    Start(Granted, Granted, {"wait_for_deeplink=TRUE", "deepling_wait_time=3.5"});
    auto& vantakit = *Core::GetService<Vantakit>();
    std::vector<std::string> news;
    // Subscribed before the answer is given, so that no event is missed. The order of the news
    // shows that the conversion data comes before the ads.
    vantakit.ReceivedConversionData.Subscribe([&](const PropertyTree& data) { news.push_back(data.GetProperty("campaign")->Value()); });
    // Records whether initialization already counts as complete at the moment the event is raised.
    vantakit.InitializationStartEvent.Subscribe([&] { news.push_back(vantakit.InitializationComplete() ? "ads" : "too early"); });
    Source().answer.Complete(R"({"campaign": "spring"})");
    // The answer is already there, yet after 3 s the ads must not have started. One more second
    // passes the 3.5 s.
    Step(3, 1);
    EXPECT_FALSE(Ads().start) << "the first session waits for the full 3.5 s";
    EXPECT_FALSE(vantakit.InitializationComplete());
    Step(1, 1);
    EXPECT_TRUE(Ads().start);
    EXPECT_THAT(news, testing::ElementsAre("spring", "ads"));

    // No waiting time is set and no answer comes: the ads are still waiting after 9 s and must
    // have started after 12 s.
    Start(Granted, Granted, {"wait_for_deeplink=TRUE"});
    Step(9, 1);
    EXPECT_FALSE(Ads().start);
    Step(3, 1);
    EXPECT_TRUE(Ads().start) << "it must not wait for ever for a response";

    Start(Granted, Granted, {"wait_for_deeplink=TRUE", "manual_interstitial_caching=TRUE"});
    // No step follows, so the call itself has to end the wait for the attribution, start the ads
    // and load exactly one interstitial.
    Core::GetService<Vantakit>()->StartCachingInterstitial();
    EXPECT_TRUE(Ads().start) << "caching an interstitial must start the ads";
    EXPECT_EQ(Ads().interstitialLoads, 1);
}

TEST_F(StartOfServicesTest, OpensTheTestSuiteOnlyWhenItIsSwitchedOn)
{
    // The word "true" switches the suite on; "1" does not.
    for (auto [setting, isOn] : {std::pair("IS_TEST_SUITE_ON=true", true), std::pair("IS_TEST_SUITE_ON=1", false)}) {
        Start(Granted, Granted, {setting});
        EXPECT_EQ(Ads().start->isTestSuiteOn, isOn) << setting;
    }
}

}  // namespace
