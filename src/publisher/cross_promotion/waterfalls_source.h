// Provides the ads that can be shown. The configuration chooses the class.
#pragma once
#include "engine/actions/action.h"
#include "publisher/cross_promotion/ad_data.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

struct IWaterfallsSource {
    // Receives all ads of a unit in the order in which they are shown. Each names its placement.
    using SetWaterfallsData = Engine::Action<void(AdUnit, std::vector<AdData>)>;

    virtual ~IWaterfallsSource() = default;
    virtual void Initialize(SetWaterfallsData set) = 0;  // `set` is not called if there are none
};

}  // namespace Halvene::CrossPromo
