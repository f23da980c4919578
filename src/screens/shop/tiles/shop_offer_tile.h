#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/shop/offers/shop_limited_offers.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// A pack in the shop. A tap anywhere on it buys it; when it is sold out, its icon turns grey.
class ShopOfferTile : public Engine::Component {
public:
    using Buy = Engine::Action<void(Shop::ShopOfferFacade&)>;
    void Setup(Shop::ShopOfferFacade& offer, Buy buy);

    void OnCreated() override;

protected:
    virtual void ShowOffer(const Shop::ShopOfferFacade& offer) = 0;
    virtual void ShowWhatIsLeft(const Shop::ShopOfferFacade& offer) = 0;

private:
    void HandleClick() { buy_(*offer_); }
    void Follow();

    Shop::ShopOfferFacade* offer_ = nullptr;
    Buy buy_;
    Engine::Subscriptions followed_;

    Engine::Handle<Engine::Image> _icon;

public:
    FIELDS(ShopOfferTile, _icon)
};

}  // namespace Tarnwick::Pellaro::UI
