// The ad mechanisms' access to the publisher's own ads. Core::GetService<CrossPromo::ICrossPromoAds>() returns it, or null if the
// configuration names no such service.
#pragma once
#include "engine/description/names.h"
#include "framework/core/service_class.h"
#include "framework/primitives/event.h"

#include <memory>
#include <string>

namespace Halvene::CrossPromo {

enum class AdUnit : std::int32_t { EmbeddedSquare, Banner, Interstitial, Rewarded };
ENUMERATORS(AdUnit, EmbeddedSquare, Banner, Interstitial, Rewarded)

// An ad that is ready to be shown once. Its events are raised on the main thread, sometimes during a call to the ad.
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

// An ad of the unit Rewarded.
struct IRewardedAd : IAd {
    virtual bool GrantReward() const = 0;  // valid once Hidden is raised: whether the player watched it to the end
};

// GetAd returns null while no ad is ready. The default placement of a unit is set in the configuration.
struct ICrossPromoAds {
    static constexpr ServiceTypeKey TypeKey{"crossPromoServiceType", ""};
    virtual ~ICrossPromoAds() = default;
    virtual std::shared_ptr<IAd> GetAd(AdUnit unit) = 0;
    virtual std::shared_ptr<IAd> GetAd(AdUnit unit, const std::string& placement) = 0;
};

}  // namespace Halvene::CrossPromo
