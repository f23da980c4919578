/*
 * Adds a title and a cost to the common offer tile, through two private overrides that are reached
 * only by way of the base class.
 */
#pragma once
#include "screens/shop/tiles/shop_offer_cost_controller.h"
#include "screens/shop/tiles/shop_offer_tile.h"

namespace Tarnwick::Pellaro::UI {

// A pack with its price.
class ShopOfferController final : public ShopOfferTile {
private:
    void ShowOffer(const Shop::ShopOfferFacade& offer) override;
    void ShowWhatIsLeft(const Shop::ShopOfferFacade& offer) override;

    Engine::Handle<Halvene::UI::Label> _title;
    Engine::Handle<ShopOfferCostController> _costController;

public:
    FIELDS_OF(ShopOfferTile, ShopOfferController, _title, _costController)
};

}  // namespace Tarnwick::Pellaro::UI
