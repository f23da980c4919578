/*
 * Brings two flags together, whether a banner is wanted and whether one is loaded: ShowBanner
 * without a loaded one just asks for a load, and OnLoaded then shows or hides it by the latest
 * wish.
 */
#include "publisher/ad_mechanisms/iron_source_banner.h"

#include "engine/flows/waits.h"

namespace Dravendt::Vantaplay {

IronSourceBanner::IronSourceBanner(IMediationSdk& sdk) : sdk_(sdk)
{
    sdk.BannerLoaded.Subscribe({this, &IronSourceBanner::OnLoaded});
    sdk.BannerLoadFailed.Subscribe({this, &IronSourceBanner::OnLoadFailed});
}

void IronSourceBanner::ShowBanner()
{
    isWanted_ = true;
    if (!isLoaded_) return LoadBanner();
    sdk_.DisplayBanner();
    BannerShowEvent.Raise();
}

void IronSourceBanner::HideBanner()
{
    isWanted_ = false;
    if (isLoaded_) sdk_.HideBanner();
}

void IronSourceBanner::LoadBanner()
{
    if (loading_.TryBegin()) sdk_.LoadBanner();
}

void IronSourceBanner::OnLoaded()
{
    loading_.Succeed();
    isLoaded_ = true;
    if (isWanted_) ShowBanner();
    else sdk_.HideBanner();
}

Engine::Task<> IronSourceBanner::LoadLater()
{
    sdk_.DestroyBanner();
    // Cleared before the wait, so that a ShowBanner meanwhile goes to LoadBanner instead of
    // displaying the destroyed banner.
    isLoaded_ = false;
    co_await Engine::Delay(loading_.Fail());
    if (isWanted_ && !isLoaded_) LoadBanner();
}

}  // namespace Dravendt::Vantaplay
