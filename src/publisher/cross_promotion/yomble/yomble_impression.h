#pragma once
#include "publisher/cross_promotion/targets.h"

namespace Halvene::CrossPromo::Yomble {

// Tells the server that an ad was seen, unless the ad has an address of its own for that or the player allows no analytics.
Engine::Task<bool> SendDisplayEvent(AdUnit unit, DisplayedAdInfo info);

}  // namespace Halvene::CrossPromo::Yomble
