#pragma once
#include "publisher/ad_mechanisms/cross_promo_unit.h"
#include "publisher/ad_mechanisms/iron_source_videos.h"

namespace Dravendt::Vantaplay {

// Decides where each rewarded video comes from: the mediation, or the publisher if it is the publisher's turn or the mediation has none.
class RewardedMechanism final : public Engine::TaskOwner {
public:
    RewardedMechanism(const SdkParameters& parameters, const VideoEvents& events);
    ~RewardedMechanism() { EndTasks(); }

    void SetMediation(IronSourceVideos& mediation) { mediation_ = &mediation; }

    bool IsRewardedReady(const std::string& placement, bool withCrossPromo);  // withCrossPromo: may load one of the publisher's own
    void ShowRewarded(const std::string& placement);
    bool IsRewardedShowed() const { return mediation_ && mediation_->IsVideoShowed(); }

    CrossPromoUnit CrossPromo;  // of the publisher

private:
    void OnCpShown() { events_.VideoDisplayEvent.Raise(placement_); }
    void OnCpClicked() { events_.VideoClickEvent.Raise(); }
    void OnCpEnded(AdEnding ending);
    Engine::Task<> Fail();

    const VideoEvents& events_;
    IronSourceVideos* mediation_ = nullptr;  // null until it has started
    std::string placement_;                  // of the last request
};

}  // namespace Dravendt::Vantaplay
