// Where it is counted that an ad was seen, and where a tap leads. Each answers whether that was its matter.
#pragma once
#include "engine/flows/task.h"
#include "publisher/cross_promotion/ad_data.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

Engine::Task<bool> SendImpression(AdUnit unit, DisplayedAdInfo info);  // to the ad's own address

Engine::Task<bool> OpenStorePage(AdUnit unit, DisplayedAdInfo info);  // to which the click's address refers
Engine::Task<bool> OpenClickUrl(AdUnit unit, DisplayedAdInfo info);

}  // namespace Halvene::CrossPromo
