// The service that asks many networks for ads and shows them. The configuration chooses who answers. Whatever it is asked to do, its events
// come in a later frame.
#pragma once
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace Dravendt::Vantaplay {

struct MediationStart {
    std::string applicationKey, userIdentifier;
    bool hasConsent = false;  // may show ads that are chosen for this player, and sell what it learns of him
    bool isTestSuiteOn = false;
    std::vector<std::pair<std::string, std::string>> segment;  // what it is told of the player
};

// What an ad that was seen has earned.
struct AdImpression {
    std::string adNetwork, adUnit, placement, instanceName;
    std::optional<double> revenue;  // in US dollars, when it is known
};

struct IMediationSdk {
    static constexpr Halvene::ServiceTypeKey TypeKey{"mediationSdkType", "Dravendt.Vantaplay.LocalMediationSdk"};
    virtual ~IMediationSdk() = default;

    virtual void Start(const MediationStart& start) = 0;  // once; nothing is available before it is over

    // Every video that is shown either fails or is closed. The reward comes before that, or shortly after.
    virtual bool IsRewardedVideoAvailable(const std::string& placement) const = 0;
    virtual void ShowRewardedVideo(const std::string& placement) = 0;
    Halvene::Event<bool> RewardedVideoAvailabilityChanged;
    Halvene::Event<> RewardedVideoOpened, RewardedVideoRewarded, RewardedVideoClosed, RewardedVideoShowFailed;

    // A full-screen ad between two screens. Each load ends ready or failed, and each showing is closed or fails.
    virtual void LoadInterstitial() = 0;
    virtual bool IsInterstitialReady(const std::string& placement) const = 0;
    virtual void ShowInterstitial(const std::string& placement) = 0;
    Halvene::Event<> InterstitialReady, InterstitialLoadFailed;
    Halvene::Event<> InterstitialOpened, InterstitialClicked, InterstitialClosed, InterstitialShowFailed;

    // A strip at the bottom of the screen. It is seen once it is loaded, until it is hidden.
    virtual void LoadBanner() = 0;
    virtual void DisplayBanner() = 0;
    virtual void HideBanner() = 0;
    virtual void DestroyBanner() = 0;
    Halvene::Event<> BannerLoaded, BannerLoadFailed;

    Halvene::Event<const AdImpression&> ImpressionDataReady;

    virtual std::string Version() const = 0;
    // For developers: whether the game uses the service as it should, and the service's own tests.
    virtual void ValidateIntegration() = 0;
    virtual void LaunchTestSuite() = 0;
};

}  // namespace Dravendt::Vantaplay
