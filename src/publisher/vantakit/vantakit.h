// The publisher's part of the game: starts external services one after the other, as far as the player allows them, and shows their ads.
// Core::GetService<Vantakit>() returns it.
#pragma once
#include "engine/flows/latest_flow.h"
#include "framework/core/service_class.h"
#include "framework/neighbours/consent.h"
#include "publisher/ad_mechanisms/analytics_tracker.h"
#include "publisher/ad_mechanisms/interstitial_mechanism.h"
#include "publisher/ad_mechanisms/iron_source_provider.h"
#include "publisher/ad_mechanisms/rewarded_mechanism.h"
#include "publisher/remote/firebase_remote_config.h"
#include "publisher/sdk/apps_flyer_provider.h"
#include "publisher/social/social_provider.h"
#include "publisher/testers/fps_counter.h"
#include "publisher/vantakit/tester_gui.h"

namespace Dravendt::Vantaplay {

class Vantakit final : public Halvene::CoreService {
public:
    using RequiredServices = Halvene::ServiceTypes<IAttributionSdk, IMediationSdk, Halvene::VantakitPlugins::ISocialSdk>;
    static constexpr bool LastsThroughRestarts = true;  // services that have started keep running

    Vantakit();
    ~Vantakit() override { EndTasks(); }

    const SdkParameters& Parameters() const { return parameters_; }

    bool InitializationComplete() const { return adsProvider_.has_value(); }  // the ads have started
    Halvene::Event<> InitializationStartEvent;                                // raised when they start
    Halvene::Event<const Halvene::PropertyTree&> ReceivedConversionData;      // which ad has brought the player, once that is known
    Halvene::Event<> FbInitComplete;                                          // the social network has started
    const AppsFlyerProvider* Attribution() const { return appsFlyer_ ? &*appsFlyer_ : nullptr; }  // null until the player has answered

    bool IsRewardedReady(const std::string& placement, bool withCrossPromo) { return rewarded_.IsRewardedReady(placement, withCrossPromo); }
    void ShowRewarded(const std::string& placement);
    bool IsRewardedShowed() const { return rewarded_.IsRewardedShowed(); }
    void TrackNoRewardedVideo(const std::string& placement) { tracker_.TrackNoVideo(placement); }  // the player asked for one in vain
    VideoEvents& Videos() { return videos_; }

    bool IsInterstitialReady(const std::string& placement) { return interstitials_.IsInterstitialReady(placement); }
    void ShowInterstitial(const std::string& placement);
    void StartCachingInterstitial();  // starts the ads without any further waiting
    InterstitialEvents& Interstitials() { return interstitialEvents_; }

    void ShowBanner() { banner_.ShowBanner(); }
    void HideBanner() { banner_.HideBanner(true); }
    Halvene::Event<>& BannerShown() { return banner_.BannerShown; }

    void ShowFPSCounter();
    void HideFPSCounter() { fpsCounter_.reset(); }

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    void OnCoreInitialization();
    void OnConsentStatusChanged(Halvene::Privacy::ConsentType, Halvene::Privacy::ConsentStatus) { CheckAndInitProviders(); }
    void OnReceivedConversionData();
    void OnFbInitComplete() { FbInitComplete.Raise(); }
    void OnRemoteValues(const Halvene::Firebase::RemoteValues&) { ReadConfiguration(); }
    void ReadConfiguration();
    void CheckAndInitProviders();  // starts what the player's answers allow by now
    Engine::Task<> WaitBeforeInitAds();
    double SecondsToWaitForDeeplink() const;
    void InitAds();

    SdkParameters parameters_;
    VideoEvents videos_;
    InterstitialEvents interstitialEvents_;
    AnalyticsTracker tracker_{videos_, interstitialEvents_};
    BannerMechanism banner_{parameters_, videos_, interstitialEvents_};
    RewardedMechanism rewarded_{parameters_, videos_};
    InterstitialMechanism interstitials_{parameters_, interstitialEvents_, banner_};
    std::optional<AppsFlyerProvider> appsFlyer_;     // once the player has allowed or denied analytics
    std::optional<IronSourceProvider> adsProvider_;  // once the ads have started
    std::optional<SocialProvider> social_;           // if the game is registered there
    std::optional<TesterGUI> testerGui_;             // if the parameters ask for it
    std::optional<FPSCounter> fpsCounter_;
    Engine::LatestFlow waitingForAds_;
    Engine::Subscriptions services_;  // to services, until the framework ends
    bool isFirstSession_;             // on this device
};

}  // namespace Dravendt::Vantaplay
