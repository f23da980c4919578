/*
 * Replaces the mediation SDK in tests and shows nothing. Start keeps its argument, loads are
 * counted, and a flag tells whether a banner would be on the screen. Rewarded videos and
 * interstitials are reported as not available, so code that asks first gets a refusal.
 */
#pragma once
#include "publisher/sdk/mediation_sdk.h"

// A mediation that only records its calls. The test responds through its events.
struct MediationOfTest final : Halvene::CoreService, Dravendt::Vantaplay::IMediationSdk {
    using RequiredServices = Halvene::ServiceTypes<>;
    void OnInitialize() override {}
    void Start(const Dravendt::Vantaplay::MediationStart& given) override { start = given; }
    bool IsRewardedVideoAvailable(const std::string&) const override { return false; }
    void ShowRewardedVideo(const std::string&) override {}
    void LoadInterstitial() override { ++interstitialLoads; }
    bool IsInterstitialReady(const std::string&) const override { return false; }
    void ShowInterstitial(const std::string&) override {}
    void LoadBanner() override { ++bannerLoads; }
    // Loading a banner does not set this flag. Hiding and destroying both clear it, so a test
    // cannot tell the two apart by it.
    void DisplayBanner() override { isBannerSeen = true; }
    void HideBanner() override { isBannerSeen = false; }
    void DestroyBanner() override { isBannerSeen = false; }
    std::string Version() const override { return ""; }
    void ValidateIntegration() override {}
    void LaunchTestSuite() override {}

    std::optional<Dravendt::Vantaplay::MediationStart> start;
    int interstitialLoads = 0, bannerLoads = 0;
    bool isBannerSeen = false;
};
