/*
 * Leads one ad at a time from loading to its end. TryLoad() gets it from the service and
 * subscribes to its events, TryShow() puts it on the screen, and either hiding or a failure leads
 * to End(), which destroys it and raises Ended.
 */
#include "publisher/ad_mechanisms/cross_promo_unit.h"

#include "engine/flows/waits.h"
#include "framework/core/core.h"

namespace Dravendt::Vantaplay {

using namespace Halvene::CrossPromo;

void CrossPromoUnit::GetConfiguration()
{
    std::string kind(Engine::NameOf(unit_));
    if (parameters_.GetParameter("Cp" + kind + "PossibleFirst") == "TRUE") IsOffered = true;
    auto text = parameters_.GetParameter("Yomble" + kind + "Interval");
    if (text.empty()) return;
    // Missing text keeps the earlier interval, but unreadable text sets it to 0.
    interval_ = ReadNumber<int>(text).value_or(0);
    // An ad on the screen is left alone here, since End() drops it later.
    if (interval_ < 0 && !isShown_) Drop();
    if (interval_ > 0 && IsOffered) TryLoad();
}

bool CrossPromoUnit::TryLoad()
{
    // While an ad is on the screen this returns false, so TryShow() cannot show it twice.
    if (ad_ || interval_ < 0) return IsLoaded();
    if (auto* ads = Halvene::Core::GetService<ICrossPromoAds>()) ad_ = ads->GetAd(unit_);
    if (!ad_) return false;
    ad_->Shown().Subscribe({events_, this, &CrossPromoUnit::OnShown});
    ad_->Clicked().Subscribe({events_, this, &CrossPromoUnit::OnClicked});
    ad_->Hidden().Subscribe({events_, this, &CrossPromoUnit::OnHidden});
    ad_->ShowFailed().Subscribe({events_, this, &CrossPromoUnit::OnShowFailed});
    return true;
}

bool CrossPromoUnit::TryShow()
{
    if (!TryLoad()) return false;
    othersInARow_ = 0;
    isShown_ = true;
    ad_->Show();
    return true;
}

void CrossPromoUnit::OnHidden()
{
    auto* rewarded = dynamic_cast<IRewardedAd*>(ad_.get());
    End(rewarded && rewarded->GrantReward() ? AdEnding::Rewarded : AdEnding::Closed).Forget();
}

Engine::Task<> CrossPromoUnit::End(AdEnding ending)
{
    // Unsubscribing first keeps a second event from starting another End(). The ad is destroyed a
    // frame later, not inside its own event.
    events_.End();
    co_await Engine::EndOfFrame{};
    Drop();
    isShown_ = false;
    Ended.Raise(ending);
}

void CrossPromoUnit::Drop()
{
    events_.End();
    if (auto ad = std::exchange(ad_, nullptr)) ad->Destroy();
}

void CrossPromoUnit::Deinitialize()
{
    // Stops a waiting End() first, or Ended could be raised twice for the same ad.
    EndTasks();
    if (std::exchange(isShown_, false)) Ended.Raise(AdEnding::Closed);
    Drop();
}

}  // namespace Dravendt::Vantaplay
