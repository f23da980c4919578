// Keeps a banner at the bottom of the screen for as long as it is wanted: one of the mediation's or, in turn, the publisher's own. It
// disappears while an ad covers the screen.
#pragma once
#include "engine/flows/latest_flow.h"
#include "publisher/ad_mechanisms/interstitial_events.h"
#include "publisher/ad_mechanisms/iron_source_banner.h"
#include "publisher/ad_mechanisms/video_events.h"
#include "publisher/cross_promotion/cross_promo_ads.h"
#include "publisher/sdk/sdk_parameters.h"

namespace Dravendt::Vantaplay {

class BannerMechanism final : public Engine::TaskOwner {
public:
    BannerMechanism(const SdkParameters& parameters, VideoEvents& videos, InterstitialEvents& interstitials);
    ~BannerMechanism() { EndTasks(); }

    void SetMediation(IronSourceBanner& mediation);

    void ShowBanner();                 // does nothing before the mediation has started
    void HideBanner(bool userAction);  // if false, it returns automatically
    void FullscreenAdShowed();         // before an ad covers the screen
    void DropCrossPromo();             // call when the service with the publisher's ads ends
    bool IsOnScreen() const { return isOnScreen_; }
    Halvene::Event<> BannerShown;  // from either source

private:
    void ReadParameters();
    void ShowCrossPromo();
    void HideCrossPromo();
    void AfterFullscreenAd();
    void OnFullscreenAdFailed(const std::string&) { AfterFullscreenAd(); }
    void CatchBanner();
    Engine::Task<> Refresh();

    const SdkParameters& parameters_;
    IronSourceBanner* mediation_ = nullptr;
    std::shared_ptr<Halvene::CrossPromo::IAd> crossPromo_;  // reused until it has been seen for a whole period
    Engine::Subscriptions crossPromoShown_;

    double refreshTime_ = 20;  // seconds for which each banner stays
    int interval_ = 0;         // one in this many is the publisher's own, starting with the first; below 1: none
    int count_ = 0;
    double shownAt_ = 0, crossPromoTime_ = 0;  // real seconds; how long the publisher's own one was seen
    bool isWanted_ = false, isOnScreen_ = false, isCrossPromoOnScreen_ = false, isFullscreenAdOnScreen_ = false;
    Engine::LatestFlow refreshing_;
};

}  // namespace Dravendt::Vantaplay
