#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/shop/offers/shop_limited_offers.h"
#include "screens/shop/tiles/shop_offer_cost_controller.h"

namespace Tarnwick::Pellaro::UI {

// A pack with its price. A tap on any part of it buys.
class ShopOfferController final : public Engine::Component {
public:
    using Buy = Engine::Action<void(Shop::ShopOfferFacade&)>;
    void Setup(Shop::ShopOfferFacade& offer, Buy buy);

    void OnCreated() override;

private:
    void HandleClick() { buy_(*offer_); }
    void ShowWhatIsLeft();

    Shop::ShopOfferFacade* offer_ = nullptr;
    Buy buy_;
    Engine::Subscriptions followed_;

    Engine::Handle<Halvene::UI::Label> _title;
    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<ShopOfferCostController> _costController;

public:
    FIELDS(ShopOfferController, _title, _icon, _costController)
};

}  // namespace Tarnwick::Pellaro::UI
