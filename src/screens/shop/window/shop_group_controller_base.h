#pragma once
#include "engine/actions/signal.h"
#include "engine/objects/component_class.h"
#include "meta/shop/offers/shop_limited_offers.h"

namespace Tarnwick::Pellaro::UI {

// A section of the shop: one group of its offers.
class ShopGroupControllerBase : public Engine::Component {
public:
    virtual Shop::ShopGroup Group() const = 0;
    virtual void Setup() = 0;  // shows what is on sale now; without anything it is switched off
    virtual void Dispose() {}  // the shop closes

    Engine::Signal<const Shop::ShopCost&>& OnTryPurchaseWithoutConditionsMet() { return tooDear_; }

protected:
    void Refuse(const Shop::ShopCost& cost) { tooDear_.Raise(cost); }

private:
    Engine::Signal<const Shop::ShopCost&> tooDear_;

public:
    FIELDS(ShopGroupControllerBase)
};

}  // namespace Tarnwick::Pellaro::UI
