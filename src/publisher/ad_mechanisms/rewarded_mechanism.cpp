/*
 * Picks the source of each rewarded video and passes the events of the publisher's own ads on as
 * VideoEvents. ShowRewarded tries CrossPromo if its turn is due, then the mediation, then
 * CrossPromo as a fallback, and ends in Fail if none can show. The mediation's videos raise their
 * events themselves, so no handler here forwards them.
 */
#include "publisher/ad_mechanisms/rewarded_mechanism.h"

#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

RewardedMechanism::RewardedMechanism(const SdkParameters& parameters, const VideoEvents& events)
    : CrossPromo(parameters, Halvene::CrossPromo::AdUnit::Rewarded),
      events_(events)
{
    CrossPromo.Shown.Subscribe({this, &RewardedMechanism::OnCpShown});
    CrossPromo.Clicked.Subscribe({this, &RewardedMechanism::OnCpClicked});
    CrossPromo.Ended.Subscribe({this, &RewardedMechanism::OnCpEnded});
}

bool RewardedMechanism::IsRewardedReady(const std::string& placement, bool withCrossPromo)
{
    if (mediation_ && mediation_->IsVideoAvailable(placement)) return true;
    return CrossPromo.IsOffered && (withCrossPromo ? CrossPromo.TryLoad() : CrossPromo.IsLoaded());
}

void RewardedMechanism::ShowRewarded(const std::string& placement)
{
    placement_ = placement;
    if (CrossPromo.IsOneDue() && CrossPromo.TryShow()) return;
    if (mediation_ && mediation_->IsVideoAvailable(placement)) {
        // Makes the publisher's own ads count in IsRewardedReady, which ignores them while this is
        // false.
        CrossPromo.IsOffered = true;
        CrossPromo.CountOther();
        mediation_->ShowVideo(placement);
    } else if (!CrossPromo.TryShow()) Fail().Forget();
}

// Loads the next one immediately.
void RewardedMechanism::OnCpEnded(AdEnding ending)
{
    CrossPromo.TryLoad();
    if (ending == AdEnding::Rewarded) events_.VideoSuccessEvent.Raise();
    else if (ending == AdEnding::Closed) events_.VideoCanceledEvent.Raise();
    else events_.VideoFailEvent.Raise(placement_);
}

Engine::Task<> RewardedMechanism::Fail()
{
    // Lets ShowRewarded return first, so that its caller does not get the fail event inside the
    // call.
    co_await Engine::EndOfFrame{};
    events_.VideoFailEvent.Raise(placement_);
}

}  // namespace Dravendt::Vantaplay
