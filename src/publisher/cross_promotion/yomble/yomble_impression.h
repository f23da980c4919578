#pragma once
#include "publisher/cross_promotion/targets.h"

namespace Halvene::CrossPromo::Yomble {

// Reports to the server that an ad was seen, unless the ad has its own address for that or the player has denied analytics.
Engine::Task<bool> SendDisplayEvent(AdUnit unit, DisplayedAdInfo info);

}  // namespace Halvene::CrossPromo::Yomble
