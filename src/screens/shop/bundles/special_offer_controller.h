/*
 * Declares the tile of a limited bundle, which shows an offer and buys it on a click. Inject and
 * Setup have to come before a click or IsOver, because both the shop and the offer are used
 * without a check. The tile holds plain pointers to them and owns neither.
 */
#pragma once
#include "screens/rewards/reward_slot.h"
#include "screens/shop/bundles/special_offer_background_controller.h"
#include "toolkit/canvas/button_controller.h"

namespace Tarnwick::Pellaro::UI {

// A bundle of rewards, for a limited time. Its template has as many slots as the offer has rewards.
class SpecialOfferController final : public Engine::Component {
public:
    void Inject(Shop::ShopFacade& shop, ViewPoolFacade& pools)
    {
        shop_ = &shop;
        pools_ = &pools;
    }
    void Setup(Shop::ShopSpecialOfferFacade& offer);
    bool IsOver() const { return offer_->GetTicksLeft() <= 0; }

    void OnCreated() override { _button->OnClicked().Join({this, &SpecialOfferController::Buy}); }
    void OnUpdate() override;

private:
    void ShowRewards();
    void ShowBackground();
    void Buy() { shop_->PurchaseSpecialOffer(*offer_).Forget(); }

    Shop::ShopFacade* shop_ = nullptr;
    ViewPoolFacade* pools_ = nullptr;
    // Read again on each purchase and by IsOver, so the offer must live as long as the tile shows
    // it.
    Shop::ShopSpecialOfferFacade* offer_ = nullptr;
    // Borrowed from the pool, and empty until the first Setup; OnUpdate checks for that.
    Engine::Handle<SpecialOfferBackgroundController> background_;

    Engine::Handle<Engine::Object> _backgroundContainer;
    Engine::Handle<Halvene::UI::Label> _label;
    std::vector<Engine::Handle<RewardSlot>> _slots;
    Engine::Handle<Engine::Object> _valueMultiplierContainer;
    Engine::Handle<Halvene::UI::Label> _valueMultiplierText;
    Engine::Handle<ButtonController> _button;

public:
    FIELDS(SpecialOfferController, _backgroundContainer, _label, _slots, _valueMultiplierContainer, _valueMultiplierText, _button)
};

}  // namespace Tarnwick::Pellaro::UI
