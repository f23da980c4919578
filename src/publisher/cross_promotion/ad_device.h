// What a device does for the publisher's own ads. Phones have plug-ins for it; here the game does it itself.
#pragma once
#include "framework/core/service_class.h"

namespace Halvene::CrossPromo {

class WebViewAd;

struct IAdDevice {
    static constexpr ServiceTypeKey TypeKey{"adDeviceType", "Halvene.CrossPromo.LocalAdDevice"};
    virtual ~IAdDevice() = default;

    virtual void Show(std::shared_ptr<WebViewAd> ad) = 0;  // notifies the ad of the outcome later, on the main thread
    virtual void Hide(WebViewAd& ad) = 0;                  // if it is on the screen
    virtual bool HasApp(const std::string& identifier) const = 0;
    virtual bool OpenLink(const std::string& address) = 0;  // false if such an address may not be opened
};

}  // namespace Halvene::CrossPromo
