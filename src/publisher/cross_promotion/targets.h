// The targets of impressions and taps. Each returns whether it has handled the event.
#pragma once
#include "engine/flows/task.h"
#include "publisher/cross_promotion/ad_data.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

Engine::Task<bool> SendImpression(AdUnit unit, DisplayedAdInfo info);  // to the ad's own address

Engine::Task<bool> OpenStorePage(AdUnit unit, DisplayedAdInfo info);  // to which the click's address redirects
Engine::Task<bool> OpenClickUrl(AdUnit unit, DisplayedAdInfo info);

}  // namespace Halvene::CrossPromo
