#pragma once
#include "engine/actions/signal.h"
#include "meta/shop/shop_facade.h"
#include "screens/common/ui_facade.h"

namespace Tarnwick::Pellaro::UI {

// A section of the shop: one group of its offers.
class ShopGroupControllerBase : public Engine::Component {
public:
    void Inject(UiFacade& ui, Shop::ShopFacade& shop)
    {
        ui_ = &ui;
        shop_ = &shop;
    }
    virtual Shop::ShopGroup Group() const = 0;
    virtual void Setup() = 0;  // shows the current offers; without any, the section is switched off

    Engine::Signal<const Shop::ShopCost&>& OnTryPurchaseWithoutConditionsMet() { return tooDear_; }

protected:
    bool CanBuy(const Shop::IShopLimitedOfferFacade& offer);  // otherwise, the player is told why not
    void Refuse(const Shop::ShopCost& cost) { tooDear_.Raise(cost); }

    Shop::ShopFacade* shop_ = nullptr;

private:
    UiFacade* ui_ = nullptr;
    Engine::Signal<const Shop::ShopCost&> tooDear_;

public:
    FIELDS(ShopGroupControllerBase)
};

}  // namespace Tarnwick::Pellaro::UI
