/*
 * Plays the mediation's rewarded videos and turns the sdk's events into success, cancel or fail.
 * ShowVideo marks a video as playing; its close leads to DecideOutcome and a show failure to Fail,
 * and both clear isPlaying_ before they raise their event. ShowVideo counts a video at once, and
 * Fail takes that back.
 */
#include "publisher/ad_mechanisms/iron_source_videos.h"

#include "engine/files/preferences.h"
#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

namespace {
constexpr double waitForReward = 1;  // seconds for which it may still arrive after the video has closed
constexpr auto showedVideos = "vantakit_showed_video", canceledVideos = "vantakit_canceled_video";

// Adds to a counter that is kept over all runs.
void Count(std::string_view key, int more)
{
    auto& preferences = Engine::Preferences::Current();
    preferences.SetNumber(key, preferences.GetNumber(key).value_or(0) + more);
}
}  // namespace

IronSourceVideos::IronSourceVideos(IMediationSdk& sdk, const VideoEvents& events) : sdk_(sdk), events_(events)
{
    sdk.RewardedVideoAvailabilityChanged.Subscribe({this, &IronSourceVideos::OnAvailabilityChanged});
    sdk.RewardedVideoOpened.Subscribe({this, &IronSourceVideos::OnOpened});
    sdk.RewardedVideoRewarded.Subscribe({this, &IronSourceVideos::OnRewarded});
    sdk.RewardedVideoClosed.Subscribe({this, &IronSourceVideos::OnClosed});
    sdk.RewardedVideoShowFailed.Subscribe({this, &IronSourceVideos::OnShowFailed});
}

void IronSourceVideos::ShowVideo(const std::string& placement)
{
    placement_ = placement;
    wasRewarded_ = false;
    Count(showedVideos, 1);
    sdk_.ShowRewardedVideo(placement);
    isPlaying_ = true;
}

void IronSourceVideos::OnAvailabilityChanged(bool isAvailable)
{
    if (isAvailable) events_.VideoCachedSuccessfulEvent.Raise();
}

Engine::Task<> IronSourceVideos::DecideOutcome()
{
    co_await Engine::Delay(waitForReward);
    // Cleared before the event, so that its handlers can already find the next video available.
    isPlaying_ = false;
    if (wasRewarded_) co_return events_.VideoSuccessEvent.Raise();
    Count(canceledVideos, 1);
    events_.VideoCanceledEvent.Raise();
}

Engine::Task<> IronSourceVideos::Fail()
{
    Count(showedVideos, -1);
    // The sdk may report the failure during ShowVideo, which sets isPlaying_ last. Without this
    // wait the flag would be cleared too early, set again and then stay set.
    co_await Engine::EndOfFrame{};
    isPlaying_ = false;
    events_.VideoFailEvent.Raise(placement_);
}

}  // namespace Dravendt::Vantaplay
