// The node "CrossPromo" of the configuration.
#pragma once
#include "framework/configuration/config_node.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

// Settings common to the units. The identifier is used when GetAd is called without a placement;
// the number is passed to StartDownloadingAssets for each placement's queue.
struct AdUnitConfiguration {
    std::string defaultPlacementIdentifier = "default";
    int adsDownloadedInAdvance = 1;
    FIELDS(AdUnitConfiguration, defaultPlacementIdentifier, adsDownloadedInAdvance)
};

enum class EmbeddedSquareBehaviourOnClick : std::int32_t { DoNothing, ShowNextVideo, Hide };
ENUMERATORS(EmbeddedSquareBehaviourOnClick, DoNothing, ShowNextVideo, Hide)

struct EmbeddedSquareAdUnitConfiguration : AdUnitConfiguration {
    // A derived struct cannot give an inherited member a new initializer, so the constructor
    // raises the default from 1 to 2.
    EmbeddedSquareAdUnitConfiguration() { adsDownloadedInAdvance = 2; }
    // Read again at each tap, by EmbeddedSquare::Click. The square stays on its ad with DoNothing.
    EmbeddedSquareBehaviourOnClick behaviourOnClick = EmbeddedSquareBehaviourOnClick::ShowNextVideo;
    FIELDS_OF(AdUnitConfiguration, EmbeddedSquareAdUnitConfiguration, behaviourOnClick)
};

struct CrossPromoConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "CrossPromo";
    std::string_view Key() const override { return ConfigKey; }

    // Empty by default, and CrossPromoService::OnInitialize throws if it stays so.
    std::string waterfallsSource;  // the IWaterfallsSource class that provides the ads
    EmbeddedSquareAdUnitConfiguration embeddedSquareConfiguration;
    AdUnitConfiguration bannerConfiguration, interstitialConfiguration, rewardedConfiguration;
    // A common limit for the units, because CrossPromoService gives its queues one AssetDownloads.
    int maximumConcurrentDownloads = 3;
    FIELDS(CrossPromoConfigNode, waterfallsSource, embeddedSquareConfiguration, bannerConfiguration, interstitialConfiguration,
           rewardedConfiguration, maximumConcurrentDownloads)

    const AdUnitConfiguration& Of(AdUnit unit) const;
};

}  // namespace Halvene::CrossPromo
