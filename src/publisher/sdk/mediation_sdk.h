// The service that requests ads from many networks and shows them. The configuration chooses the implementation. Its events are always
// raised in a later frame than the call that causes them.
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
    bool hasConsent = false;  // to ads chosen for this player, and to the sale of the player's data
    bool isTestSuiteOn = false;
    std::vector<std::pair<std::string, std::string>> segment;  // facts about the player
};

// What an ad that was seen has earned.
struct AdImpression {
    std::string adNetwork, adUnit, placement, instanceName;
    std::optional<double> revenue;  // in US dollars, if known
};

struct IMediationSdk {
    static constexpr Halvene::ServiceTypeKey TypeKey{"mediationSdkType", "Dravendt.Vantaplay.LocalMediationSdk"};
    virtual ~IMediationSdk() = default;

    virtual void Start(const MediationStart& start) = 0;  // call once; nothing is available before it has finished

    // Every video that is shown either fails or is closed. The reward comes before that, or shortly after.
    virtual bool IsRewardedVideoAvailable(const std::string& placement) const = 0;
    virtual void ShowRewardedVideo(const std::string& placement) = 0;
    Halvene::Event<bool> RewardedVideoAvailabilityChanged;
    Halvene::Event<> RewardedVideoOpened, RewardedVideoRewarded, RewardedVideoClosed, RewardedVideoShowFailed;

    // A full-screen ad between two screens. Each load ends with ready or failed, and each ad shown is closed or fails.
    virtual void LoadInterstitial() = 0;
    virtual bool IsInterstitialReady(const std::string& placement) const = 0;
    virtual void ShowInterstitial(const std::string& placement) = 0;
    Halvene::Event<> InterstitialReady, InterstitialLoadFailed;
    Halvene::Event<> InterstitialOpened, InterstitialClicked, InterstitialClosed, InterstitialShowFailed;

    // A strip at the bottom of the screen. It appears once it is loaded and stays until it is hidden.
    virtual void LoadBanner() = 0;
    virtual void DisplayBanner() = 0;
    virtual void HideBanner() = 0;
    virtual void DestroyBanner() = 0;
    Halvene::Event<> BannerLoaded, BannerLoadFailed;

    Halvene::Event<const AdImpression&> ImpressionDataReady;

    virtual std::string Version() const = 0;
    // For developers: a check that the game uses the service correctly, and the service's own tests.
    virtual void ValidateIntegration() = 0;
    virtual void LaunchTestSuite() = 0;
};

}  // namespace Dravendt::Vantaplay
