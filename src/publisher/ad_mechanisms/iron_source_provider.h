#pragma once
#include "publisher/ad_mechanisms/ad_impression_tracker.h"
#include "publisher/ad_mechanisms/iron_source_banner.h"
#include "publisher/ad_mechanisms/iron_source_interstitials.h"
#include "publisher/ad_mechanisms/iron_source_videos.h"

namespace Dravendt::Vantaplay {

// Everything that the mediation shows, and what that earns. The constructor starts it and tells it whether the player has consented.
class IronSourceProvider final : public Engine::TaskOwner {
public:
    IronSourceProvider(IMediationSdk& sdk, const SdkParameters& parameters, const VideoEvents& videos,
                       const InterstitialEvents& interstitials, bool hasConsent);

    IronSourceVideos Videos;
    IronSourceInterstitials Interstitials;
    IronSourceBanner Banner;

private:
    void OnImpression(const AdImpression& impression);

    const SdkParameters& parameters_;
    AdImpressionTracker impressions_;
};

}  // namespace Dravendt::Vantaplay
