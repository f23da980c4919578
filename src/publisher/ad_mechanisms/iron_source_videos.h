/*
 * Plays rewarded videos through the sdk and reports them through the shared events_; isPlaying_
 * and wasRewarded_ carry a video's state from ShowVideo over the sdk's callbacks to the outcome.
 */
#pragma once
#include "engine/flows/task.h"
#include "publisher/ad_mechanisms/video_events.h"
#include "publisher/sdk/mediation_sdk.h"

namespace Dravendt::Vantaplay {

// The mediation's rewarded videos, one at a time.
class IronSourceVideos final : public Engine::TaskOwner {
public:
    IronSourceVideos(IMediationSdk& sdk, const VideoEvents& events);
    ~IronSourceVideos() { EndTasks(); }

    bool IsVideoAvailable(const std::string& placement) const { return !isPlaying_ && sdk_.IsRewardedVideoAvailable(placement); }
    // The caller must ask IsVideoAvailable first, since this checks neither isPlaying_ nor whether
    // the sdk has a video.
    void ShowVideo(const std::string& placement);
    bool IsVideoShowed() const { return isPlaying_; }

private:
    void OnAvailabilityChanged(bool isAvailable);
    void OnOpened() { events_.VideoDisplayEvent.Raise(placement_); }
    // Just remembered here, as the outcome is decided after the video has closed.
    void OnRewarded() { wasRewarded_ = true; }
    void OnClosed() { DecideOutcome().Forget(); }
    void OnShowFailed() { Fail().Forget(); }
    Engine::Task<> DecideOutcome();
    Engine::Task<> Fail();

    IMediationSdk& sdk_;
    const VideoEvents& events_;
    std::string placement_;   // of the last one
    bool isPlaying_ = false;  // until its outcome is decided
    bool wasRewarded_ = false;
};

}  // namespace Dravendt::Vantaplay
