#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/shop/offers/shop_limited_offers.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// A little of something for a video, a few times a day.
class ShopRvExtraOfferController final : public Engine::Component {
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

    Engine::Handle<Halvene::UI::Label> _amount;
    Engine::Handle<Halvene::UI::Label> _adsCounter;
    Engine::Handle<Engine::Image> _icon;
    Engine::Handle<Engine::Object> _activeBackground;
    Engine::Handle<Engine::Object> _inActiveBackground;

public:
    FIELDS(ShopRvExtraOfferController, _amount, _adsCounter, _icon, _activeBackground, _inActiveBackground)
};

}  // namespace Tarnwick::Pellaro::UI
