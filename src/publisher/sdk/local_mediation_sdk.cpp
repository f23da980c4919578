/*
 * Plays out the life of an ad with timers and the game's own window, and raises the matching
 * events. A rewarded video goes through Load and then Show, which asks Watch whether it has earned
 * the reward and ends by loading the next one; a full-screen ad has to be loaded anew by the
 * caller. OnInitialize reads settings_, which must be there before an ad is loaded or shown.
 */
#include "publisher/sdk/local_mediation_sdk.h"

#include "engine/flows/waits.h"
#include "framework/configuration/config_tools.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/ad_views/ad_window.h"

namespace Dravendt::Vantaplay {

using namespace Halvene;
using Engine::Task;

void LocalMediationSdk::OnInitialize()
{
    settings_ = Core::Config().GetDeserializedPropertyTree<LocalAdsConfigNode>(LocalAdsConfigNode::ConfigKey);
}

Task<> LocalMediationSdk::Load()
{
    co_await Engine::Delay(settings_->loadSeconds);
    isLoaded_ = true;
    if (settings_->fill) RewardedVideoAvailabilityChanged.Raise(true);
}

Task<> LocalMediationSdk::Show(std::string placement)
{
    isLoaded_ = false;
    // IMediationSdk promises its events in a later frame than the call, hence the wait before the
    // first one.
    co_await Engine::NextFrame{};
    if (settings_->outcome == VideoOutcome::Fail) RewardedVideoShowFailed.Raise();
    else {
        RewardedVideoOpened.Raise();
        RewardedVideoAvailabilityChanged.Raise(false);
        if (settings_->testRevenue > 0) ImpressionDataReady.Raise({"Local", "Rewarded Video", placement, "Local", settings_->testRevenue});
        if (co_await Watch()) RewardedVideoRewarded.Raise();
        RewardedVideoClosed.Raise();
    }
    co_await Load();
}

Task<bool> LocalMediationSdk::Watch()
{
    if (settings_->outcome == VideoOutcome::Ask) {
        auto* window = Ads::AdWindow::Find();
        // Without a window, or if it does not open, the video counts as not watched and is closed
        // without a reward.
        co_return window&& co_await window->Open({.isFilm = true, .secondsToWatch = settings_->watchSeconds}) && co_await window->Closed();
    }
    co_await Engine::Delay(settings_->watchSeconds);
    co_return settings_->outcome == VideoOutcome::Reward;
}

Task<> LocalMediationSdk::LoadFullScreenAd()
{
    co_await Engine::Delay(settings_->loadSeconds);
    // The flag is set before the event, so a listener that asks IsInterstitialReady at once gets
    // the new state.
    isInterstitialLoaded_ = settings_->fill;
    (isInterstitialLoaded_ ? InterstitialReady : InterstitialLoadFailed).Raise();
}

Task<> LocalMediationSdk::ShowFullScreenAd()
{
    isInterstitialLoaded_ = false;
    co_await Engine::NextFrame{};
    InterstitialOpened.Raise();
    auto* window = settings_->outcome == VideoOutcome::Ask ? Ads::AdWindow::Find() : nullptr;
    if (window && co_await window->Open({.isFilm = true})) co_await window->Closed();
    InterstitialClosed.Raise();
}

Task<> LocalMediationSdk::TellThatBannerIsLoaded()
{
    co_await Engine::NextFrame{};
    BannerLoaded.Raise();
}

void LocalMediationSdk::ValidateIntegration() { Log::Info("The ads are the game's own: there is no mediation to test."); }

// With these values Watch skips the window, waits 0 seconds and returns true.
void RewardWithoutVideos() { Config::ConfigTools::ApplyPatch(R"({"localAds": {"watchSeconds": 0, "outcome": "Reward"}})", false); }

}  // namespace Dravendt::Vantaplay
