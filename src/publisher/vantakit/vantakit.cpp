/*
 * Starts the publisher's services in steps once the core is initialised: attribution after the
 * analytics question is answered, the social network if an application identifier is set, and the
 * ads after attribution. CheckAndInitProviders drives this and runs again when consent changes;
 * the optional members record what exists already, so a repeat starts only what is left.
 * WaitBeforeInitAds holds the ads back as the parameters demand, and InitAds then connects them to
 * the rewarded, interstitial and banner mechanisms.
 */
#include "publisher/vantakit/vantakit.h"

#include "engine/files/preferences.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/remote/firebase_remote_config_service.h"
#include "publisher/reports/firebase_service.h"
#include "publisher/sdk/module_versions.h"

namespace Dravendt::Vantaplay {

using namespace Halvene;
using Engine::Task;
using Privacy::ConsentStatus;
using Privacy::ConsentType;

namespace {
ConsentStatus Consent(ConsentType type)
{
    auto* service = Core::GetService<Privacy::IConsentService>();
    // Without a consent service every answer counts as Unknown, so attribution does not start, nor
    // do the ads that follow it.
    return service ? service->GetConsentStatus(type) : ConsentStatus::Unknown;
}

void WarnWithoutConsent()
{
    if (Consent(ConsentType::PrivacyPolicy) == ConsentStatus::Unknown ||
        Consent(ConsentType::AdvertisingIdentifier) == ConsentStatus::Unknown)
        Log::Warning("Consent is undefined! Configure the Consent Config Node.");
}

bool IsFirstSession()
{
    constexpr auto key = "Vantakit_FIRST_SESSION";
    auto& preferences = Engine::Preferences::Current();
    // A missing number counts as 1, so the first run returns true and stores 0; later runs read 0
    // and return false.
    bool isFirst = preferences.GetNumber(key).value_or(1) == 1;
    if (isFirst) {
        preferences.SetNumber(key, 0);
        preferences.FlushOnWorker().Forget();
    }
    return isFirst;
}
}  // namespace

// The answer is kept in a member because asking again in the same run would already return false.
Vantakit::Vantakit() : isFirstSession_(IsFirstSession()) {}

void Vantakit::OnInitialize() { Core::InitializationSucceeded().Join({services_, this, &Vantakit::OnCoreInitialization}); }

void Vantakit::OnDeinitialize()
{
    // Ends the subscriptions and the wait first, so that neither can start anything during the
    // rest of the shutdown.
    services_.End();
    waitingForAds_.End();
    rewarded_.CrossPromo.Deinitialize();
    interstitials_.CrossPromo.Deinitialize();
    banner_.DropCrossPromo();
}

void Vantakit::ReadConfiguration()
{
    rewarded_.CrossPromo.GetConfiguration();
    interstitials_.CrossPromo.GetConfiguration();
    // This runs again when remote values arrive, which may be what turns the panel on. A panel
    // that exists is kept, with its state.
    if (!testerGui_ && parameters_.GetParameter("TESTER_GUI_ON") == "TRUE")
        testerGui_.emplace(*this, parameters_.GetLocalParameter("TesterGUI_sequence"));
}

void Vantakit::OnCoreInitialization()
{
    if (auto* consent = Core::GetService<Privacy::IConsentService>())
        consent->ConsentStatusChanged().Subscribe({services_, this, &Vantakit::OnConsentStatusChanged});
    if (auto* remote = Core::GetService<Firebase::FirebaseRemoteConfigService>()) {
        // Values loaded earlier are read at once, as their event has passed. Subscribing before
        // the fetch makes sure that its success is noticed.
        if (remote->IsRemoteConfigLoaded()) ReadConfiguration();
        remote->RemoteConfigLoadingSucceeded().Subscribe({services_, this, &Vantakit::OnRemoteValues});
        remote->FetchRemoteConfig().Forget();
    }
    if (auto* crashes = Core::GetService<Firebase::FirebaseCrashlyticsService>()) {
        crashes->SetCustomKey("Vantakit Version", std::string(sdkVersion));
        for (auto& [name, version] : ModuleVersions()) crashes->SetCustomKey(name, version);
    }
    // Empty on the first pass, since only CheckAndInitProviders creates it. It is set when the
    // core initialises again after a restart.
    if (appsFlyer_) appsFlyer_->SendAdditionalData();
    CheckAndInitProviders();
}

void Vantakit::CheckAndInitProviders()
{
    // A refusal starts attribution too; only a missing answer holds it back.
    if (!appsFlyer_ && Consent(ConsentType::Analytics) != ConsentStatus::Unknown) {
        appsFlyer_.emplace(*Core::GetService<IAttributionSdk>(),
                           AttributionStart{.applicationIdentifier = parameters_.GetLocalParameter("AppsFlyer_appId"),
                                            .developerKey = parameters_.GetLocalParameter("AppsFlyer_devKey")});
        appsFlyer_->ReceivedConversionData.Subscribe({this, &Vantakit::OnReceivedConversionData});
    }
    // The check for a running wait keeps a further change of consent from starting the wait over.
    if (appsFlyer_ && !adsProvider_ && !waitingForAds_.IsRunning()) waitingForAds_.Start(this, &Vantakit::WaitBeforeInitAds);
    auto socialApplication = parameters_.GetLocalParameter("Facebook_appId");
    // A new provider needs no call here, because it reads the consent itself when its start ends.
    if (social_) social_->TellConsent();
    else if (!socialApplication.empty()) {
        social_.emplace(*Core::GetService<VantakitPlugins::ISocialSdk>(), socialApplication);
        social_->Started.Subscribe({this, &Vantakit::OnFbInitComplete});
    }
    tracker_.TrackNoTablet();
}

void Vantakit::OnReceivedConversionData()
{
    if (auto* data = appsFlyer_->ConversionData()) ReceivedConversionData.Raise(*data);
}

// The choice of ads may depend on remote values, and on the ad that has brought the player here.
Task<> Vantakit::WaitBeforeInitAds()
{
    auto* remote = Core::GetService<Firebase::FirebaseRemoteConfigService>();
    if (remote && !remote->IsRemoteConfigLoaded() && parameters_.IsOn("initialize_after_remote_config"))
        co_await remote->FetchRemoteConfig();
    co_await Engine::EndOfFrame{};
    if (parameters_.IsOn("wait_for_deeplink")) {
        // The fixed delay applies to the first session only and comes before the wait for
        // conversion data, which applies to all sessions.
        if (isFirstSession_) co_await Engine::Delay(SecondsToWaitForDeeplink());
        while (!appsFlyer_->HasConversionData()) co_await Engine::NextFrame{};
    }
    InitAds();
}

double Vantakit::SecondsToWaitForDeeplink() const
{
    constexpr double usual = 6;
    auto text = parameters_.GetLocalParameter("deeplink_wait_time");
    if (text.empty()) text = parameters_.GetLocalParameter("deepling_wait_time");  // as older packages spell it
    // "4.5" gives 4.5 seconds; a missing text, or one that is not a number, gives 6. The first
    // spelling wins if both are set.
    return ReadNumber<double>(text).value_or(usual);
}

void Vantakit::InitAds()
{
    // Both the wait and StartCachingInterstitial lead here, so whichever comes second must find
    // the ads started and leave.
    if (adsProvider_ || !Core::GetService<Privacy::IConsentService>()) return;
    // Ads also start without consent to the privacy policy; the provider is then told so through
    // this flag.
    bool hasConsent = Consent(ConsentType::PrivacyPolicy) == ConsentStatus::Granted;
    adsProvider_.emplace(*Core::GetService<IMediationSdk>(), parameters_, videos_, interstitialEvents_, hasConsent);
    // Handlers already see InitializationComplete() as true, but the three mechanisms receive
    // their mediation only after this event.
    InitializationStartEvent.Raise();
    rewarded_.SetMediation(adsProvider_->Videos);
    interstitials_.SetMediation(adsProvider_->Interstitials);
    banner_.SetMediation(adsProvider_->Banner);
    if (!parameters_.IsOn("manual_interstitial_caching")) adsProvider_->Interstitials.StartCachingInterstitial();
}

void Vantakit::StartCachingInterstitial()
{
    InitAds();
    // Still empty after InitAds if there is no consent service.
    if (adsProvider_) adsProvider_->Interstitials.StartCachingInterstitial();
}

void Vantakit::ShowFPSCounter()
{
    // Creating it again would restart the average and the displayed number.
    if (!fpsCounter_) fpsCounter_.emplace();
}

void Vantakit::ShowRewarded(const std::string& placement)
{
    WarnWithoutConsent();
    // The banner hears of the ad before it is shown, and only if one is ready, cross promotion
    // included. The request itself is passed on in either case.
    if (IsRewardedReady(placement, true)) banner_.FullscreenAdShowed();
    rewarded_.ShowRewarded(placement);
}

void Vantakit::ShowInterstitial(const std::string& placement)
{
    WarnWithoutConsent();
    if (IsInterstitialReady(placement)) banner_.FullscreenAdShowed();
    interstitials_.ShowInterstitial(placement);
}

}  // namespace Dravendt::Vantaplay
