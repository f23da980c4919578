#pragma once
#include "screens/shop/tiles/shop_offer_tile.h"

namespace Tarnwick::Pellaro::UI {

// A small amount for a video, a few times a day.
class ShopRvExtraOfferController final : public ShopOfferTile {
private:
    void ShowOffer(const Shop::ShopOfferFacade& offer) override;
    void ShowWhatIsLeft(const Shop::ShopOfferFacade& offer) override;

    Engine::Handle<Halvene::UI::Label> _amount;
    Engine::Handle<Halvene::UI::Label> _adsCounter;
    Engine::Handle<Engine::Object> _activeBackground;
    Engine::Handle<Engine::Object> _inActiveBackground;

public:
    FIELDS_OF(ShopOfferTile, ShopRvExtraOfferController, _amount, _adsCounter, _activeBackground, _inActiveBackground)
};

}  // namespace Tarnwick::Pellaro::UI
