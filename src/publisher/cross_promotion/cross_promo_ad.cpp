/*
 * Links an ad to the service, which handles its impressions, taps and queue. The service is looked
 * up for each call, and without one the call does nothing.
 */
#include "publisher/cross_promotion/cross_promo_ad.h"

#include "engine/actions/at_end.h"
#include "framework/core/core.h"
#include "framework/primitives/exceptions.h"
#include "publisher/cross_promotion/cross_promo_service.h"

namespace Halvene::CrossPromo {

bool CrossPromoAd::CanBeUsed() const
{
    if (isDestroyed_)
        Exceptions::Throw(std::logic_error("This ad is disposed and should no longer be used. Request new ad through the service."));
    // Reached if Throw returns, so callers must check the result as well.
    return !isDestroyed_;
}

void CrossPromoAd::ExecuteImpression() const
{
    if (auto* service = Core::GetService<CrossPromoService>()) service->ExecuteImpression(unit_, data_.info).Forget();
}

void CrossPromoAd::GiveWay() const
{
    if (auto* service = Core::GetService<CrossPromoService>()) service->AdvanceQueue(unit_, data_.info.placementIdentifier);
}

Engine::Task<> CrossPromoAd::ExecuteClick()
{
    isClickRunning_ = true;
    // Clears the flag however the task ends, also if the service throws; otherwise the ad would
    // seem to be handling a tap forever.
    Engine::AtEnd clicked([this] { isClickRunning_ = false; });
    if (auto* service = Core::GetService<CrossPromoService>()) co_await service->ExecuteClickAsync(unit_, data_.info);
}

}  // namespace Halvene::CrossPromo
