// What the ad mechanisms ask of the publisher's own ads. Core::GetService<CrossPromo::ICrossPromoAds>() finds them; where there is no such
// service, there are no such ads.
#pragma once
#include "engine/description/names.h"
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

#include <memory>
#include <string>

namespace Halvene::CrossPromo {

enum class AdUnit : std::int32_t { EmbeddedSquare, Banner, Interstitial, Rewarded };
ENUMERATORS(AdUnit, EmbeddedSquare, Banner, Interstitial, Rewarded)

// An ad that is ready to be shown once. Its events come on the main thread, also from within the calls.
struct IAd {
    virtual ~IAd() = default;
    virtual Event<>& Shown() = 0;
    virtual Event<>& Hidden() = 0;
    virtual Event<>& ShowFailed() = 0;
    virtual Event<>& Clicked() = 0;

    virtual void Show() = 0;
    virtual void Click() = 0;
    virtual void Hide() = 0;
    virtual void Destroy() = 0;
    virtual void Impress() = 0;
};

// What the unit Rewarded hands out.
struct IRewardedAd : IAd {
    virtual bool GrantReward() const = 0;  // known when Hidden comes: whether the player has watched it to the end
};

// None while no ad is ready. Without a placement it is the one that the configuration gives the unit.
struct ICrossPromoAds {
    static constexpr ServiceTypeKey TypeKey{"crossPromoServiceType", ""};
    virtual ~ICrossPromoAds() = default;
    virtual std::shared_ptr<IAd> GetAd(AdUnit unit) = 0;
    virtual std::shared_ptr<IAd> GetAd(AdUnit unit, const std::string& placement) = 0;
};

}  // namespace Halvene::CrossPromo
