// Knows which ads there are to show. The configuration chooses one of the classes.
#pragma once
#include "engine/actions/action.h"
#include "publisher/cross_promotion/ad_data.h"
#include "publisher/cross_promotion/cross_promo_ads.h"

namespace Halvene::CrossPromo {

struct IWaterfallsSource {
    // All ads of a unit, each for the placement that it names, in the order in which they take turns.
    using SetWaterfallsData = Engine::Action<void(AdUnit, std::vector<AdData>)>;

    virtual ~IWaterfallsSource() = default;
    virtual void Initialize(SetWaterfallsData set) = 0;  // may have none
};

}  // namespace Halvene::CrossPromo
