/*
 * Decides who fills each request: the publisher's own ad if its turn has come, then the mediation,
 * then the own ad as a replacement, and otherwise a failure. Events of the own ads are passed on
 * as ordinary interstitial events.
 */
#include "publisher/ad_mechanisms/interstitial_mechanism.h"

#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

InterstitialMechanism::InterstitialMechanism(const SdkParameters& parameters, const InterstitialEvents& events, BannerMechanism& banner)
    : CrossPromo(parameters, Halvene::CrossPromo::AdUnit::Interstitial),
      events_(events),
      banner_(banner)
{
    CrossPromo.Shown.Subscribe({this, &InterstitialMechanism::OnCpShown});
    CrossPromo.Clicked.Subscribe({this, &InterstitialMechanism::OnCpClicked});
    CrossPromo.Ended.Subscribe({this, &InterstitialMechanism::OnCpEnded});
}

bool InterstitialMechanism::IsInterstitialReady(const std::string& placement)
{
    // This can also load an own ad, but only if the mediation has none ready.
    return (mediation_ && mediation_->IsInterstitialReady(placement)) || (CrossPromo.IsOffered && CrossPromo.TryLoad());
}

void InterstitialMechanism::ShowInterstitial(const std::string& placement)
{
    placement_ = placement;
    // With an interval of 3, two mediation ads are counted and the third request goes to the own
    // ad, which sets the count back to 0.
    if (CrossPromo.IsOneDue() && CrossPromo.TryShow()) {
        CrossPromo.IsOffered = true;
    } else if (mediation_ && mediation_->IsInterstitialReady(placement)) {
        CrossPromo.CountOther();
        mediation_->ShowAdWithLocation(placement);
    } else if (!CrossPromo.TryShow()) Fail().Forget();
}

void InterstitialMechanism::OnCpShown()
{
    if (banner_.IsOnScreen()) {
        // Passing true means that the banner no longer returns by itself, so the flag makes
        // OnCpEnded() show it again.
        banner_.HideBanner(true);
        showBannerAgain_ = true;
    }
    events_.InterstitialDisplayEvent.Raise(placement_);
}

void InterstitialMechanism::OnCpEnded(AdEnding ending)
{
    if (std::exchange(showBannerAgain_, false)) banner_.ShowBanner();
    (ending == AdEnding::Failed ? events_.InterstitialFailEvent : events_.InterstitialCloseEvent).Raise();
}

Engine::Task<> InterstitialMechanism::Fail()
{
    // The failure is raised only after ShowInterstitial() has returned to its caller.
    co_await Engine::EndOfFrame{};
    events_.InterstitialFailEvent.Raise();
}

}  // namespace Dravendt::Vantaplay
