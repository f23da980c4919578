// What is reported to analytics, and what they change.
#include "publisher/analytics/analytics_installer.h"
#include "publisher/analytics/analytics_sdk.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_service.h"
#include "publisher/remote/remote_config_installer.h"
#include "publisher/reports/firebase_service.h"
#include "tests/support/game_test.h"

using namespace Halvene;
using testing::ElementsAre;
using testing::IsEmpty;

namespace AnalyticsTests {

using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::Analytics;
using RemoteConfig::RemoteConfigKeys;
using Rewards::AccrualType;

// Turns each call into one line of text, in call order, so that a test can compare wording and
// order at once. An event becomes "service event(parameters)" and a setting "service.setting:
// value".
struct ReportsOfTest final : CoreService, Reports::IReports {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    void LogEvent(const std::string& service, const std::string& event, const Reports::Parameters& parameters) override
    {
        reports.push_back(service + " " + event + "(" + Reports::Describe(parameters) + ")");
        // The text does not show whether 3 was a number or a word, so the latest parameters are
        // also kept with their types.
        last = parameters;
    }
    void Set(const std::string& service, const std::string& setting, const Reports::Value& value) override
    {
        reports.push_back(service + "." + Reports::Describe({{setting, value}}));
    }
    std::vector<std::string> reports;
    Reports::Parameters last;
};

// Answers only when a test says so: the returned task stays pending until answer is completed.
// start stays empty until the SDK is started, which is how a test can tell that it was.
struct SdkOfTest final : CoreService, IAnalyticsSdk {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    Engine::Task<RemoteConfig::AbTests> StartWithAbTests(AnalyticsStart given) override
    {
        start = given;
        return answer.Task();
    }
    std::optional<AnalyticsStart> start;
    Engine::Completion<RemoteConfig::AbTests> answer;
};

struct AnalyticsTest : GameTest {
    // The base class receives AddServices and is constructed first. The references reports and sdk
    // are set next, before this body runs, so the test services must be registered and chosen by
    // then.
    AnalyticsTest() : GameTest({&AddServices, [](Engine::Container&) {}})
    {
        Install<RemoteConfig::RemoteConfigInstaller>();
        Install<AnalyticsInstaller>();
    }
    static void AddServices(ServiceClasses& services)
    {
        AddPublisherServices(services);
        services.Add<ReportsOfTest, Reports::IReports>();
        services.Add<SdkOfTest, IAnalyticsSdk>();
        // fmt turns doubled braces into single ones, so just the two empty pairs are filled: first
        // the class name for the reports, then the one for the SDK.
        constexpr auto choice = R"({{"servicesFacade":{{"servicesConfig":{{"reportsType":"{}","analyticsSdkType":"{}"}}}}}})";
        Config::ConfigTools::ApplyPatch(fmt::format(choice, Engine::FullName<ReportsOfTest>(), Engine::FullName<SdkOfTest>()), false);
        Privacy::GrantEverything();
    }
    // Hands over the lines and leaves the list empty, so each call returns what was reported since
    // the one before. Ignoring the result discards what came so far.
    std::vector<std::string> Heard() { return std::exchange(reports.reports, {}); }

    ReportsOfTest& reports = *Core::GetService<ReportsOfTest>();
    SdkOfTest& sdk = *Core::GetService<SdkOfTest>();
};

TEST_F(AnalyticsTest, ReceiveTypedEventsInOrder)
{
    Begin();
    auto& service = Get<AnalyticsFacade>().Service();
    Heard();
    // The second amount does not fit in 32 bits, so the balance lines below would differ if it
    // were narrowed on the way.
    const Amounts balance{{"CurrencyHc", 5}, {"CurrencySc", 1'000'000'000'000}};
    // A price in one currency is reported as price and currency, a price in two as a list named
    // prices.
    service.LogVirtualCurrencyPayment("offer_1", "chest", 1, {{"CurrencyHc", 50}}, balance);
    service.LogVirtualCurrencyPayment("merge", "card", 2, {{"CurrencyHc", 5}, {"CurrencySc", 7}}, balance);
    // An accrual of 0 yields no accrual line, while the one of 9 does.
    service.LogCurrencyAccrual("CurrencySc", 0, "match", AccrualType::Earned, balance);
    service.LogCurrencyAccrual("CurrencySc", 9, "match", AccrualType::Earned, balance);
    service.LogTutorialStart();
    service.LogTutorialEvent(37);
    // No call asks for step -2: it follows step 38 by itself, before the view of the shop.
    service.LogTutorialEvent(38);
    service.LogViewScreen("Shop", 3);
    EXPECT_EQ(reports.last, (Reports::Parameters{{"player_level", 3}, {"section", "Shop"}}));
    const std::string after = R"(Analytics current_balance(balance: [("CurrencyHc", 5), ("CurrencySc", 1000000000000)]))";
    EXPECT_THAT(
        Heard(),
        ElementsAre(
            "Analytics payment(purchase_id: offer_1, purchase_type: chest, amount: 1, price: 50, currency: CurrencyHc)",
            R"(Analytics payment(purchase_id: merge, purchase_type: card, amount: 2, prices: [("CurrencyHc", 5), ("CurrencySc", 7)]))",
            after, "Analytics accrual(currency: CurrencySc, amount: 9, source: match, type: earned)", after,
            "Analytics tutorial_step(step: -1)", "Analytics tutorial_step(step: 37)", "Analytics tutorial_step(step: 38)",
            "Analytics tutorial_step(step: -2)", "Analytics view_screen(player_level: 3, section: Shop)"));
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(AnalyticsTest, ApplyAbTestsEvenIfTheyArriveLate)
{
    // Set before Begin so that the SDK is started with it. The SDK is told one more than the
    // stored level, here 5 for 4.
    Player().PlayerUserData->Level = 4;
    Begin();
    auto& remote = Get<RemoteConfig::RemoteConfigFacade>();
    Step(10);
    ASSERT_TRUE(sdk.start);
    EXPECT_EQ(sdk.start->level, 5);
    EXPECT_EQ(sdk.start->userIdentifier, backend.PlayerId());
    EXPECT_EQ(sdk.start->defaults.size(), 6u);
    EXPECT_FALSE(remote.IsInitialized());
    // The fallback is the opposite of the expected value, so the result cannot come from the
    // fallback. The same holds for the two switches checked after the late answer.
    EXPECT_TRUE(remote.GetAbBoolValue(RemoteConfigKeys::OneLifeMode, false)) << "those who are in no test need not wait";
    Step(300);
    EXPECT_TRUE(remote.IsInitialized()) << "it must not wait for ever for a response";
    // The name "Unknown" in the answer must not cause a complaint, nor keep the other two switches
    // from being applied.
    sdk.answer.Complete(RemoteConfig::AbTests{.switches = {{"OneLifeMode", false}, {"KickOutEnabled", true}, {"Unknown", true}}});
    EXPECT_FALSE(remote.GetAbBoolValue(RemoteConfigKeys::OneLifeMode, true)) << "late, but it counts";
    EXPECT_TRUE(remote.GetAbBoolValue(RemoteConfigKeys::KickOutEnabled, false));
    EXPECT_EQ(remote.GetStringValue(RemoteConfigKeys::SafeModeVersion, "0"), "0");
    EXPECT_THAT(complaints, IsEmpty());
}

TEST_F(AnalyticsTest, CountOverAllRuns)
{
    Begin();
    // Looks up the facade on each call, so that the second check reads the data of the second run.
    auto count = [this] { return Get<AnalyticsFacade>().Data().Count(&AnalyticsModel::ChestsOpenedCount); };
    EXPECT_EQ(count(), 1);
    NextRun();
    // The installers added by the constructor belong to the first run, so the next one needs them
    // again.
    Install<RemoteConfig::RemoteConfigInstaller>();
    Install<AnalyticsInstaller>();
    Begin();
    EXPECT_EQ(count(), 2);
}

// Each service is notified once.
TEST_F(AnalyticsTest, FollowThePlayersConsent)
{
    // Other reports from the start may be among these, in any order. Heard also empties the list
    // for the exact comparison below.
    EXPECT_THAT(Heard(), testing::IsSupersetOf({"Firebase.consent: true", "Crashlytics.collectionEnabled: true"}));
    Begin();
    auto& consent = *Core::GetService<Privacy::ConsentService>();
    consent.SetConsentStatus(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
    consent.ConsentStatusChanged().Raise(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
    // The same change is raised again, yet one line for each service is expected. The view of the
    // shop is not reported either, since consent is denied by then.
    consent.ConsentStatusChanged().Raise(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
    Get<AnalyticsFacade>().Service().LogViewScreen("Shop", 3);
    EXPECT_THAT(Heard(), ElementsAre("Firebase.consent: false", "Crashlytics.collectionEnabled: false"));
    auto& hosted = *Core::GetService<Firebase::FirebaseService>();
    hosted.LogEventOnce("not_a_tablet");
    hosted.LogEventOnce("not_a_tablet");
    EXPECT_THAT(Heard(), ElementsAre("Firebase not_a_tablet()"));
    EXPECT_EQ(hosted.AppInstanceId.size(), 36u);
}

}  // namespace AnalyticsTests
