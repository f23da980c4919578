// Keeps a banner at the bottom of the screen for as long as somebody wants it: from the mediation or, when it is his turn, from the
// publisher. It makes room for ads that cover the screen, and comes back after them.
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

    void ShowBanner();                 // nothing before the mediation has started
    void HideBanner(bool userAction);  // else it comes back by itself
    void FullscreenAdShowed();         // before an ad covers the screen
    void DropCrossPromo();             // when those end who have the publisher's ads
    bool IsOnScreen() const { return isOnScreen_; }
    Halvene::Event<> BannerShown;  // whoever it is from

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
    std::shared_ptr<Halvene::CrossPromo::IAd> crossPromo_;  // used again until it was seen for a whole period
    Engine::Subscriptions crossPromoShown_;

    double refreshTime_ = 20;  // seconds that one stays
    int interval_ = 0;         // every so many is one of the publisher's own, the first one included; below 1: none
    int count_ = 0;
    double shownAt_ = 0, crossPromoTime_ = 0;  // real seconds; how long the publisher's own one was seen
    bool isWanted_ = false, isOnScreen_ = false, isCrossPromoOnScreen_ = false, isFullscreenAdOnScreen_ = false;
    Engine::LatestFlow refreshing_;
};

}  // namespace Dravendt::Vantaplay
