// What happens when it is known which ad has brought the player.
#include "engine/files/preferences.h"
#include "publisher/classes.h"
#include "publisher/consent/consent_status_data.h"
#include "publisher/reports/reports.h"
#include "publisher/vantakit/vantakit.h"
#include "tests/publisher/sdk/attribution_of_test.h"
#include "tests/support/framework.h"

#include <fmt/format.h>

using namespace Halvene;
using namespace Dravendt::Vantaplay;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Records what is reported, as text that a test can compare. One setting may go into two lists,
// since the conditions in Set are independent.
struct PropertiesOfTest final : CoreService, Reports::IReports {
    using RequiredServices = ServiceTypes<>;
    void OnInitialize() override {}
    void LogEvent(const std::string& service, const std::string&, const Reports::Parameters& parameters) override
    {
        if (service == "AppsFlyer") clicks.push_back(Reports::Describe(parameters));
    }
    void Set(const std::string& service, const std::string& setting, const Reports::Value& value) override
    {
        // Other settings are left out, so that the tests can compare the whole list exactly.
        if (setting == "ad_network" || setting == "campaign") properties.push_back(Reports::Describe({{setting, value}}));
        if (service == "AppsFlyer") versions.push_back(setting);
    }
    std::vector<std::string> properties, versions, clicks;
};

// Starts the publisher's services with a recording report service and an attribution whose answer
// the test controls, then checks what the answer leads to.
struct AttributionTest : FrameworkTest {
    // Starts as the program does.
    void Start(bool isAllowed)
    {
        framework.reset();
        Config::ConfigTools::ResetConfigCache();
        // The list is built anew because each start adds the same services again.
        services = {};
        AddPublisherServices(services);
        services.Add<PropertiesOfTest, Reports::IReports>();
        services.Add<AttributionOfTest, IAttributionSdk>();
        constexpr auto choice = R"({{"servicesFacade":{{"servicesConfig":{{"reportsType":"{}","attributionSdkType":"{}"}}}}}})";
        // The patch selects the test's services by their full type names. It has to follow the
        // reset, which would drop it, and precede the creation of the framework, which reads it.
        Config::ConfigTools::ApplyPatch(fmt::format(choice, Engine::FullName<PropertiesOfTest>(), Engine::FullName<AttributionOfTest>()),
                                        false);
        Privacy::GrantEverything();
        // Only analytics is denied; the other consents stay granted.
        if (!isAllowed)
            Privacy::PreferencesConsentStatusData().SetConsentStatus(Privacy::ConsentType::Analytics, Privacy::ConsentStatus::Denied);
        // Preferences outlive a restart. Without this, a row that expects "none" could find the
        // "meadow" of the row before.
        Engine::Preferences::Current().Remove("Vantakit_ad_source");
        framework.emplace(services);
        ASSERT_TRUE(Wait(Core::Initialize()));
        Step(5);
    }
    static AttributionOfTest& Sdk() { return *Core::GetService<AttributionOfTest>(); }
    // Hands over the recorded properties and empties the list, so that each check sees only what
    // was reported since the last one.
    static std::vector<std::string> Properties() { return std::exchange(Core::GetService<PropertiesOfTest>()->properties, {}); }
    static std::string AdSource() { return Engine::Preferences::Current().Get("Vantakit_ad_source").value_or("none"); }
};

TEST_F(AttributionTest, ReportsPropertiesOnlyWithConsent)
{
    constexpr auto fromAd = R"({"af_status": "Non-organic", "media_source": "meadow", "campaign": "spring", "is_first_launch": true})";
    // Consent governs the report, not the stored source: the same ad answer without consent
    // reports nothing but still stores "meadow". A null source counts as organic, an answer
    // without a status gives only its campaign, and a failure is reported as "unknown" but not
    // stored.
    struct Case {
        std::optional<std::string> answer;
        bool isAllowed;
        std::vector<std::string> properties;
        const char* adSource;
    } cases[] = {
        {R"({"af_status": "Organic", "media_source": "meadow"})", true, {"ad_network: organic"}, "organic"},
        {fromAd, true, {"ad_network: meadow", "campaign: spring"}, "meadow"},
        {fromAd, false, {}, "meadow"},
        {R"({"af_status": "Non-organic", "media_source": null})", true, {"ad_network: organic"}, "organic"},
        {R"({"campaign": "spring"})", true, {"campaign: spring"}, "none"},
        {std::nullopt, true, {"ad_network: unknown"}, "none"},
        {std::nullopt, false, {}, "none"},
    };
    for (auto& row : cases) {
        SCOPED_TRACE(fmt::format("{}, allowed {}", row.answer.value_or("failure"), row.isAllowed));
        Start(row.isAllowed);
        ASSERT_TRUE(Sdk().start);
        // The player's identifier is passed on exactly when analytics is allowed.
        EXPECT_EQ(Sdk().start->customerIdentifier.empty(), !row.isAllowed);
        Sdk().answer.Complete(row.answer);
        // Many frames pass after the answer, so a second or late report would show up in the exact
        // comparison below.
        Step(700);
        EXPECT_EQ(Properties(), row.properties);
        EXPECT_EQ(AdSource(), row.adSource);
    }
    EXPECT_THAT(complaints, IsEmpty());
    Start(true);
    // This answer is not JSON. The complaint has to name the callback but must not repeat the
    // text, which may hold a token.
    Sdk().answer.Complete("myapp://open?token=secret");
    EXPECT_THAT(Properties(), IsEmpty());
    EXPECT_THAT(complaints, ElementsAre(AllOf(HasSubstr("onConversionDataSuccess"), Not(HasSubstr("secret")))));
}

TEST_F(AttributionTest, TimesOutAfterTenSeconds)
{
    Start(true);
    // Nine steps of one second stay below the limit of ten; the two further ones below go past it.
    Step(9, 1);
    EXPECT_THAT(Properties(), IsEmpty());
    Step(2, 1);
    EXPECT_THAT(Properties(), ElementsAre("ad_network: unknown"));
    // The answer comes after "unknown" was reported and still has to be reported as a correction.
    Sdk().answer.Complete(R"({"af_status": "Organic"})");
    EXPECT_THAT(Properties(), ElementsAre("ad_network: organic")) << "late, but it counts";
    // The names of the settings sent for the service "AppsFlyer" since the start. Properties()
    // does not empty this list.
    EXPECT_THAT(Core::GetService<PropertiesOfTest>()->versions, ElementsAre("vantakit", "cp", "ads", "med"));
}

TEST_F(AttributionTest, CountsClicksThatLeadToAnotherGame)
{
    Start(true);
    // The click is logged as one event, in which the caller's own parameters follow the
    // application and the campaign.
    Core::GetService<Vantakit>()->Attribution()->AttributeAndOpenStore("example.meadow", "spring", {{"level", "3"}});
    EXPECT_THAT(Core::GetService<PropertiesOfTest>()->clicks, ElementsAre("application: example.meadow, campaign: spring, level: 3"));
}

}  // namespace
