#pragma once
#include "meta/shop/offers/shop_advanced_offer.h"
#include "screens/common/buttons/price_button_controller.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/timer_view.h"

namespace Tarnwick::Pellaro::UI {

// A chest with the ways to pay for it: with a key or, for players without one, with diamonds and now and then with a video.
class ShopAdvancedOfferController final : public Engine::Component {
public:
    void Inject(UiFacade& ui, const Inventory::InventoryFacade& inventory)
    {
        ui_ = &ui;
        inventory_ = &inventory;
    }
    using Buy = Engine::Action<void(Shop::ShopAdvancedOfferFacade&, const Shop::ShopCost&)>;
    void Setup(Shop::ShopAdvancedOfferFacade& offer, Buy buy);

    const Shop::ShopAdvancedOfferFacade* OfferFacade() const { return offer_; }  // null before the first one
    PriceButtonController& DefaultPriceButton() const { return *_defaultPriceButton; }

    void OnCreated() override;
    void OnUpdate() override;

private:
    void PayDefaultPrice() { buy_(*offer_, offer_->DefaultCost()); }
    void PayAlternativePrice() { buy_(*offer_, *offer_->AlternativeCost()); }
    void PayWithVideo() { buy_(*offer_, *offer_->CostOf(Shop::ShopCostType::RewardVideo)); }
    void ShowInfo();
    void SetupView();
    void ShowDefaultPrice();
    void ShowAlternativePrice();

    UiFacade* ui_ = nullptr;
    const Inventory::InventoryFacade* inventory_ = nullptr;
    Shop::ShopAdvancedOfferFacade* offer_ = nullptr;
    Buy buy_;

    Engine::Handle<Halvene::UI::Label> _title;
    Engine::Handle<PriceButtonController> _defaultPriceButton;
    Engine::Handle<PriceButtonController> _alternativePriceButton;
    Engine::Handle<ButtonController> _videoPriceButton;
    Engine::Handle<Engine::Object> _videoButtonNotActive;  // replaces the video button until the next video
    Engine::Handle<TimerView> _videoTimer;
    Engine::Handle<ButtonController> _infoButton;

public:
    FIELDS(ShopAdvancedOfferController, _title, _defaultPriceButton, _alternativePriceButton, _videoPriceButton, _videoButtonNotActive,
           _videoTimer, _infoButton)
};

}  // namespace Tarnwick::Pellaro::UI
