#pragma once
#include "publisher/ad_mechanisms/banner_mechanism.h"
#include "publisher/ad_mechanisms/cross_promo_unit.h"
#include "publisher/ad_mechanisms/iron_source_interstitials.h"

namespace Dravendt::Vantaplay {

// Decides where each full-screen ad comes from, as RewardedMechanism does for videos.
class InterstitialMechanism final : public Engine::TaskOwner {
public:
    InterstitialMechanism(const SdkParameters& parameters, const InterstitialEvents& events, BannerMechanism& banner);
    ~InterstitialMechanism() { EndTasks(); }

    void SetMediation(IronSourceInterstitials& mediation) { mediation_ = &mediation; }

    bool IsInterstitialReady(const std::string& placement);
    void ShowInterstitial(const std::string& placement);

    CrossPromoUnit CrossPromo;  // of the publisher

private:
    void OnCpShown();
    void OnCpClicked() { events_.InterstitialClickEvent.Raise(); }
    void OnCpEnded(AdEnding ending);
    Engine::Task<> Fail();

    const InterstitialEvents& events_;
    BannerMechanism& banner_;
    IronSourceInterstitials* mediation_ = nullptr;  // null until it has started
    std::string placement_;                         // of the last request
    bool showBannerAgain_ = false;                  // after the publisher's own ad
};

}  // namespace Dravendt::Vantaplay
