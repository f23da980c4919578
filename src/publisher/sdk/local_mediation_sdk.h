#pragma once
#include "engine/description/names.h"
#include "framework/configuration/config_node.h"
#include "publisher/sdk/mediation_sdk.h"

namespace Dravendt::Vantaplay {

enum class VideoOutcome : std::int32_t { Ask, Reward, Cancel, Fail };  // Ask: it is up to the player to watch it
ENUMERATORS(VideoOutcome, Ask, Reward, Cancel, Fail)

struct LocalAdsConfigNode final : Halvene::Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "localAds";
    std::string_view Key() const override { return ConfigKey; }

    bool fill = true;          // whether there are videos at all
    double loadSeconds = 0.5;  // until the first video is ready, and then each next one
    int watchSeconds = 5;      // until it has earned its reward
    VideoOutcome outcome = VideoOutcome::Ask;
    double testRevenue = 0;  // US dollars that each video pretends to earn
    FIELDS(LocalAdsConfigNode, fill, loadSeconds, watchSeconds, outcome, testRevenue)
};

// Stands in for the mediation: its videos are short films of the game's own, and nothing leaves the device.
class LocalMediationSdk final : public Halvene::CoreService, public IMediationSdk {
public:
    using RequiredServices = Halvene::ServiceTypes<>;
    static constexpr bool LastsThroughRestarts = true;
    ~LocalMediationSdk() override { EndTasks(); }

    void Start(const MediationStart&) override { Load().Forget(); }
    bool IsRewardedVideoAvailable(const std::string&) const override { return isLoaded_ && settings_->fill; }
    void ShowRewardedVideo(const std::string& placement) override { Show(placement).Forget(); }

    void LoadInterstitial() override { LoadFullScreenAd().Forget(); }
    bool IsInterstitialReady(const std::string&) const override { return isInterstitialLoaded_ && settings_->fill; }
    void ShowInterstitial(const std::string&) override { ShowFullScreenAd().Forget(); }

    // The banner is empty.
    void LoadBanner() override { TellThatBannerIsLoaded().Forget(); }
    void DisplayBanner() override {}
    void HideBanner() override {}
    void DestroyBanner() override {}

    std::string Version() const override { return "local"; }
    void ValidateIntegration() override;
    void LaunchTestSuite() override { ValidateIntegration(); }

protected:
    void OnInitialize() override;

private:
    Engine::Task<> Load();
    Engine::Task<> Show(std::string placement);
    Engine::Task<> LoadFullScreenAd();
    Engine::Task<> ShowFullScreenAd();
    Engine::Task<> TellThatBannerIsLoaded();
    Engine::Task<bool> Watch();  // returns whether it was watched to the end

    std::shared_ptr<LocalAdsConfigNode> settings_;
    bool isLoaded_ = false, isInterstitialLoaded_ = false;
};

void RewardWithoutVideos();  // for runs without a player to watch them

}  // namespace Dravendt::Vantaplay
