/*
 * Shows the picture of an ad in the game's own windows, one for banners and one for the other
 * units. Both ways wait a frame, load the picture and report the outcome to the ad, which raises
 * its events. playing_ and banner_ tell which ad holds each window, and Hide compares with them so
 * that one ad cannot close the window of another.
 */
#include "publisher/cross_promotion/local_ad_device.h"

#include "engine/flows/waits.h"
#include "presentation/ui/own_window.h"
#include "publisher/ad_views/ad_banner.h"
#include "publisher/ad_views/ad_window.h"
#include "publisher/cross_promotion/web_view_ad.h"

namespace Halvene::CrossPromo {

using Engine::Task;

namespace {
Ads::AdBanner* FindBanner() { return UI::FindOwnWindow<Ads::AdBanner>("Windows/AdBanner"); }
}  // namespace

void LocalAdDevice::Show(std::shared_ptr<WebViewAd> ad)
{
    if (ad->Unit() != AdUnit::Banner) return Play(std::move(ad)).Forget();
    // banner_ changes before the picture is loaded, so Hide can already stop a waiting banner.
    // Showing the same banner again does not count as replacing it.
    if (auto former = std::exchange(banner_, ad); former && former != ad) former->OnAdOverriden();
    showingBanner_.Start(this, &LocalAdDevice::ShowBanner, std::move(ad));
}

Task<> LocalAdDevice::Play(std::shared_ptr<WebViewAd> ad)
{
    bool isRewarded = ad->Unit() == AdUnit::Rewarded;
    // Lets Show return before an outcome is reported.
    co_await Engine::NextFrame{};
    auto content = co_await Ads::LoadAdContent(ad->Data().content.localUrl);
    if (ad->IsDestroyed()) co_return;
    auto* window = content ? Ads::AdWindow::Find() : nullptr;
    bool isOpen =
        window && co_await window->Open(
                      {.picture = std::move(*content), .name = ad->Data().info.promotedAppName, .secondsToWatch = isRewarded ? 5 : 0});
    if (!isOpen) co_return ad->OnAdExecuted(false);
    if (ad->IsDestroyed()) co_return window->Close();  // destroyed while the window opened
    // Hide can close the window for this ad only from here on, hence the check just before.
    playing_ = ad;
    Engine::Subscriptions whileOpen;
    // The plain pointer stays valid because the coroutine's parameter holds the ad for longer than
    // whileOpen lasts.
    window->Tapped.Subscribe({whileOpen, ad.get(), &WebViewAd::Click});
    ad->OnAdExecuted(true);
    bool isWatched = co_await window->Closed();
    // Must precede OnAdHidden, which reaches Hide through Destroy and would otherwise close the
    // window a second time.
    playing_ = nullptr;
    ad->OnAdHidden(isRewarded && isWatched);
}

Task<> LocalAdDevice::ShowBanner(std::shared_ptr<WebViewAd> ad)
{
    co_await Engine::NextFrame{};
    auto content = co_await Ads::LoadAdContent(ad->Data().content.localUrl);
    auto* window = content && *content ? FindBanner() : nullptr;
    if (!window) co_return Hide(*ad), ad->OnAdExecuted(false);
    window->SetPicture(std::move(*content));
    // Ends the former banner's subscription, so a tap does not reach both ads.
    bannerTaps_.End();
    window->Tapped.Subscribe({bannerTaps_, [ad] { ad->Click(); }});  // keeps the ad alive while it is visible
    window->Show().Forget();
    ad->OnAdExecuted(true);
}

void LocalAdDevice::Hide(WebViewAd& ad)
{
    if (playing_.get() == &ad) Ads::AdWindow::Find()->Close();
    if (banner_.get() != &ad) return;
    banner_ = nullptr;
    // A ShowBanner that is still loading would otherwise put the hidden banner on the screen.
    showingBanner_.End();
    if (auto* window = FindBanner()) window->Hide().Forget();
}

}  // namespace Halvene::CrossPromo
