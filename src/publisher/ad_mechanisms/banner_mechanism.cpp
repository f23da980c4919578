/*
 * Shows banners in turns: ShowBanner() picks the source from a running count, and Refresh() ends
 * the turn after refreshTime_ seconds and begins the next. isWanted_ remembers that a banner was
 * asked for, while isOnScreen_ says that a turn is running. A full-screen ad ends the turn but
 * leaves isWanted_ alone, so the event at its end can bring the banner back.
 */
#include "publisher/ad_mechanisms/banner_mechanism.h"

#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"

namespace Dravendt::Vantaplay {

using namespace Halvene::CrossPromo;

namespace {
template <class Number> std::optional<Number> Read(const std::string& text)
{
    auto number = ReadNumber<Number>(text);
    if (!number) Halvene::Log::WarningFormat("yomble banner time refresh parse error: {0}", text);
    return number;
}
}  // namespace

BannerMechanism::BannerMechanism(const SdkParameters& parameters, VideoEvents& videos, InterstitialEvents& interstitials)
    : parameters_(parameters)
{
    interstitials.InterstitialCloseEvent.Subscribe({this, &BannerMechanism::AfterFullscreenAd});
    interstitials.InterstitialFailEvent.Subscribe({this, &BannerMechanism::AfterFullscreenAd});
    videos.VideoSuccessEvent.Subscribe({this, &BannerMechanism::AfterFullscreenAd});
    videos.VideoCanceledEvent.Subscribe({this, &BannerMechanism::AfterFullscreenAd});
    videos.VideoFailEvent.Subscribe({this, &BannerMechanism::OnFullscreenAdFailed});
}

void BannerMechanism::SetMediation(IronSourceBanner& mediation)
{
    mediation_ = &mediation;
    // CatchBanner() uses mediation_ without a check, which works because it is subscribed only
    // after the pointer is set. The mediation must outlive its use here, as only its address is
    // kept.
    mediation.BannerShowEvent.Subscribe({this, &BannerMechanism::CatchBanner});
}

void BannerMechanism::ReadParameters()
{
    constexpr double usual = 20;
    auto time = parameters_.GetParameter("BannerRefreshTime");
    if (time.empty()) refreshTime_ = usual;
    else refreshTime_ = Read<double>(time).value_or(refreshTime_);
    // Written as a negation so that NaN is caught as well as zero and negative numbers.
    if (!(refreshTime_ > 0)) refreshTime_ = usual;
    auto interval = parameters_.GetParameter("YombleBannerInterval");
    interval_ = interval.empty() ? 0 : Read<int>(interval).value_or(0);
}

void BannerMechanism::ShowBanner()
{
    if (!mediation_ || isOnScreen_ || isFullscreenAdOnScreen_) return;
    ReadParameters();
    isWanted_ = isOnScreen_ = true;
    shownAt_ = Engine::Clock::Current().RealSeconds();
    // With an interval of 3, turns 0, 3 and 6 are the publisher's own and the others the
    // mediation's. The first condition also prevents a division by zero.
    isCrossPromoOnScreen_ = interval_ >= 1 && count_ % interval_ == 0;
    ++count_;
    if (isCrossPromoOnScreen_) ShowCrossPromo();
    else mediation_->ShowBanner();
    // With an interval of 0 the banner stays until it is hidden. A negative one still starts new
    // turns, all of them the mediation's.
    if (interval_ != 0) refreshing_.Start(this, &BannerMechanism::Refresh);
}

// If there is none, the place stays empty until the next turn.
void BannerMechanism::ShowCrossPromo()
{
    auto* ads = Halvene::Core::GetService<ICrossPromoAds>();
    if (!crossPromo_ && ads) crossPromo_ = ads->GetAd(AdUnit::Banner);
    if (!crossPromo_) return;
    // This subscription lasts for one turn and is ended in HideCrossPromo(). Otherwise an ad that
    // is used again would raise BannerShown once for each earlier turn.
    crossPromo_->Shown().Subscribe({crossPromoShown_, [this] { BannerShown.Raise(); }});
    crossPromo_->Show();
}

void BannerMechanism::HideBanner(bool userAction)
{
    if (userAction) isWanted_ = false;
    refreshing_.End();
    isOnScreen_ = false;
    if (std::exchange(isCrossPromoOnScreen_, false)) HideCrossPromo();
    if (mediation_) mediation_->HideBanner();
}

void BannerMechanism::HideCrossPromo()
{
    crossPromoShown_.End();
    // The time adds up over several turns. With a period of 20 seconds, an ad interrupted after 12
    // is kept and shown again in its next turn, and dropped once the sum reaches 20.
    crossPromoTime_ += Engine::Clock::Current().RealSeconds() - shownAt_;
    if (crossPromoTime_ >= refreshTime_) DropCrossPromo();
    else if (crossPromo_) crossPromo_->Hide();
}

void BannerMechanism::DropCrossPromo()
{
    crossPromoShown_.End();
    crossPromoTime_ = 0;
    // The member is emptied before Destroy() runs, so anything called from there finds no ad.
    if (auto ad = std::exchange(crossPromo_, nullptr)) ad->Destroy();
}

Engine::Task<> BannerMechanism::Refresh()
{
    co_await Engine::Delay(refreshTime_);
    HideBanner(false);
    ShowBanner();
}

void BannerMechanism::FullscreenAdShowed()
{
    // Set before hiding, and it blocks ShowBanner() until AfterFullscreenAd() clears it.
    isFullscreenAdOnScreen_ = true;
    if (isOnScreen_) HideBanner(false);
}

void BannerMechanism::AfterFullscreenAd()
{
    isFullscreenAdOnScreen_ = false;
    if (isWanted_) ShowBanner();
}

// The mediation's banner may finish loading when its turn is already over.
void BannerMechanism::CatchBanner()
{
    if (isCrossPromoOnScreen_) mediation_->HideBanner();
    else BannerShown.Raise();
}

}  // namespace Dravendt::Vantaplay
