/*
 * Passes showing and hiding on to the IAdDevice and turns what the device reports into the ad's
 * events. Calls run both ways: OnAdHidden calls Destroy, which asks the device to hide the ad.
 * isDestroyed_ is therefore set before the device is called, so that a repeated call ends at once.
 */
#include "publisher/cross_promotion/web_view_ad.h"

#include "framework/core/core.h"
#include "framework/log/log.h"
#include "publisher/cross_promotion/ad_device.h"

namespace Halvene::CrossPromo {

void WebViewAd::Show()
{
    if (!CanBeUsed()) return;
    Log::InfoFormat("[CP] Show {0} of {1}", Engine::NameOf(unit_), data_.info.promotedAppId);
    if (auto* device = Core::GetService<IAdDevice>()) device->Show(shared_from_this());
}

void WebViewAd::Hide()
{
    // Other units end here without a reward. A banner keeps isDestroyed_ as it is and can return.
    if (unit_ != AdUnit::Banner) return OnAdHidden(false);
    if (auto* device = Core::GetService<IAdDevice>()) device->Hide(*this);
    hidden_.Raise();
}

void WebViewAd::Destroy()
{
    if (std::exchange(isDestroyed_, true)) return;
    if (auto* device = Core::GetService<IAdDevice>()) device->Hide(*this);
}

void WebViewAd::Impress()
{
    // isSeen_ is not reset, so a banner shown twice counts one impression.
    if (!std::exchange(isSeen_, true)) ExecuteImpression();
}

Engine::Task<> WebViewAd::FollowClick()
{
    if (isClickRunning_) co_return;
    co_await ExecuteClick();
    clicked_.Raise();
}

void WebViewAd::OnAdExecuted(bool success)
{
    if (success) {
        Impress();
        shown_.Raise();
    } else {
        GiveWay();
        showFailed_.Raise();
    }
}

void WebViewAd::OnAdHidden(bool grantReward)
{
    if (isDestroyed_) return;
    Destroy();
    // Set before Hidden is raised, because listeners read GrantReward then.
    grantReward_ = grantReward;
    hidden_.Raise();
}

void WebViewAd::OnAdOverriden()
{
    Log::Warning("[CP] You've shown another banner w/o properly destroying previous banner.");
    // Only the flag changes: the new banner already has the place, and Hidden is not raised.
    isDestroyed_ = true;
}

}  // namespace Halvene::CrossPromo
