/*
 * Asks the attribution service once where the player came from, and passes the result to
 * analytics, the preferences and the listeners of ReceivedConversionData. The constructor starts
 * two tasks side by side: Hear waits for the answer, StopWaiting for a time limit. Whichever comes
 * first leads to GoOn, which sets hasConversionData_ and raises the event, so a service that never
 * answers cannot hold up the listeners. An answer after the limit is still used and raises the
 * event again.
 */
#include "publisher/sdk/apps_flyer_provider.h"

#include "engine/files/preferences.h"
#include "engine/json/json.h"
#include "engine/window/links.h"
#include "framework/core/core.h"
#include "framework/json/json_parser.h"
#include "framework/log/log.h"
#include "framework/neighbours/consent.h"
#include "framework/utilities/kept_identifier.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/sdk/mediation_sdk.h"
#include "publisher/sdk/module_versions.h"

namespace Dravendt::Vantaplay {

using namespace Halvene;
using Engine::Task;

namespace {
constexpr double secondsToWait = 10;

struct WayHere {
    std::optional<std::string> af_status, media_source, campaign;
    FIELDS(WayHere, af_status, media_source, campaign)
};

// Null unless the player allows analytics.
Firebase::FirebaseService* AllowedAnalytics()
{
    // Consent is read anew at each call, so a changed answer counts from the next call on. A
    // missing consent service is treated as a refusal.
    auto* consent = Core::GetService<Privacy::IConsentService>();
    bool isAllowed = consent && consent->GetConsentStatus(Privacy::ConsentType::Analytics) == Privacy::ConsentStatus::Granted;
    return isAllowed ? Core::GetService<Firebase::FirebaseService>() : nullptr;
}

void TellAnalytics(const std::string& property, const std::string& value)
{
    if (auto* analytics = AllowedAnalytics()) analytics->SetUserPropertyString(property, value);
}

void KeepAdSource(std::string source)
{
    auto& preferences = Engine::Preferences::Current();
    preferences.Set("Vantakit_ad_source", std::move(source));
    preferences.FlushOnWorker().Forget();
}
}  // namespace

AppsFlyerProvider::AppsFlyerProvider(IAttributionSdk& sdk, AttributionStart start)
{
    // This has to come before Start, which takes the identifier in the same struct and may be
    // called just once.
    if (auto* analytics = AllowedAnalytics()) start.customerIdentifier = analytics->AppInstanceId;
    Hear(sdk.Start(start)).Forget();
    StopWaiting().Forget();
    SendAdditionalData();
}

std::string AppsFlyerProvider::DeviceIdentifier() { return Utility::KeptIdentifier("attributionIdentifier"); }

void AppsFlyerProvider::SendAdditionalData()
{
    Reports::Set(service, "vantakit", std::string(sdkVersion) + " IS");
    Reports::Set(service, "cp", ModuleVersion("cross_promotion") + "," + ModuleVersion("cross_promotion_connector"));
    Reports::Set(service, "ads", ModuleVersion("advertisements"));
    Reports::Set(service, "med", Core::GetService<IMediationSdk>()->Version());
}

void AppsFlyerProvider::AttributeAndOpenStore(const std::string& application, const std::string& campaign,
                                              const std::map<std::string, std::string>& parameters) const
{
    // Parameters is a list, not a map: the two fixed entries come first, then the others in the
    // order of their names, and a second "campaign" among them would be kept beside the first.
    Reports::Parameters click{{"application", application}, {"campaign", campaign}};
    click.insert(click.end(), parameters.begin(), parameters.end());
    Reports::LogEvent(service, "cross_promotion_click", click);
    Engine::OpenLink("market://details?id=" + application);
}

Task<> AppsFlyerProvider::Hear(Task<std::optional<std::string>> answer)
{
    auto conversionData = co_await answer;
    if (conversionData) OnConversionDataSuccess(*conversionData);
    else OnConversionDataFail();
}

Task<> AppsFlyerProvider::StopWaiting()
{
    co_await Engine::Delay(secondsToWait);
    // An earlier answer, even a failed one, has set hasConversionData_, and then the limit does
    // nothing.
    if (!hasConversionData_) OnConversionDataFail();
}

void AppsFlyerProvider::OnConversionDataSuccess(const std::string& conversionData)
{
    try {
        auto data = Engine::FromJson<WayHere>(conversionData);
        conversionData_ = Serialization::Json::GetPropertyTreeFromJson(conversionData);
        if (data.af_status) {
            // "Non-organic" gives the media_source, or "organic" if there is none; {"af_status":
            // "Organic"} gives "organic" as well.
            auto source = *data.af_status == "Non-organic" ? data.media_source.value_or("organic") : "organic";
            TellAnalytics("ad_network", source);
            KeepAdSource(source);
        }
        if (data.campaign) TellAnalytics("campaign", *data.campaign);
    } catch (const std::exception& error) {
        Log::WarningFormat("AppsFlyerProvider :: onConversionDataSuccess :: {0}", error.what());
    }
    // This also runs after unreadable JSON, so HasConversionData() can be true while
    // ConversionData() is null.
    GoOn();
}

void AppsFlyerProvider::OnConversionDataFail()
{
    // The stored ad source stays as it is: "unknown" goes to analytics alone.
    TellAnalytics("ad_network", "unknown");
    GoOn();
}

void AppsFlyerProvider::GoOn()
{
    hasConversionData_ = true;
    ReceivedConversionData.Raise();
}

}  // namespace Dravendt::Vantaplay
