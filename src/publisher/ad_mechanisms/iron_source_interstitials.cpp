/*
 * Loads full-screen ads through the mediation and shows one at a time. ShowAdWithLocation sets
 * isAdShow_, and the sdk's close or show failure comes back through End, which clears it, reports
 * the ending and asks for the next load. A failed load is tried again after the delay that
 * loading_ gives.
 */
#include "publisher/ad_mechanisms/iron_source_interstitials.h"

#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

IronSourceInterstitials::IronSourceInterstitials(IMediationSdk& sdk, const InterstitialEvents& events) : sdk_(sdk), events_(events)
{
    sdk.InterstitialReady.Subscribe({this, &IronSourceInterstitials::OnReady});
    sdk.InterstitialLoadFailed.Subscribe({this, &IronSourceInterstitials::OnLoadFailed});
    sdk.InterstitialOpened.Subscribe({this, &IronSourceInterstitials::OnOpened});
    sdk.InterstitialClicked.Subscribe({this, &IronSourceInterstitials::OnClicked});
    sdk.InterstitialClosed.Subscribe({this, &IronSourceInterstitials::OnClosed});
    sdk.InterstitialShowFailed.Subscribe({this, &IronSourceInterstitials::OnShowFailed});
}

void IronSourceInterstitials::StartCachingInterstitial()
{
    if (!sdk_.IsInterstitialReady("")) LoadInterstitial();
}

bool IronSourceInterstitials::IsInterstitialReady(const std::string& placement)
{
    bool isReady = sdk_.IsInterstitialReady(placement);
    // Asking is itself a trigger: a false answer also asks for a load, so a later call may
    // succeed.
    if (!isReady) LoadInterstitial();
    return isReady;
}

void IronSourceInterstitials::ShowAdWithLocation(const std::string& placement)
{
    if (isAdShow_ || !IsInterstitialReady(placement)) return;
    placement_ = placement;
    isAdShow_ = true;
    sdk_.ShowInterstitial(placement);
}

void IronSourceInterstitials::LoadInterstitial()
{
    if (loading_.TryBegin()) sdk_.LoadInterstitial();
}

Engine::Task<> IronSourceInterstitials::LoadLater()
{
    co_await Engine::Delay(loading_.Fail());
    LoadInterstitial();
}

void IronSourceInterstitials::End(const Halvene::Event<>& ending)
{
    // Cleared before the event, so that its handlers can already request another ad; a second
    // ending of the same show stops here.
    if (!std::exchange(isAdShow_, false)) return;
    ending.Raise();
    LoadInterstitial();
}

}  // namespace Dravendt::Vantaplay
