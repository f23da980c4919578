#pragma once
#include "meta/shop/offers/shop_cost.h"
#include "screens/common/buttons/price_button_controller.h"

namespace Tarnwick::Pellaro::UI {

// The price of an offer, at the bottom of its tile.
class ShopOfferCostController final : public Engine::Component {
public:
    void SetupCost(const Shop::ShopCost& cost, bool isSoldOut);

private:
    Engine::Object* FindPart(const Shop::ShopCost& cost) const;  // null if the cost cannot be shown

    Engine::Handle<Engine::Object> _soldOutPart, _videoPart, _freePart;  // one of these is active, or the price
    Engine::Handle<PriceButtonController> _price;

public:
    FIELDS(ShopOfferCostController, _soldOutPart, _videoPart, _freePart, _price)
};

}  // namespace Tarnwick::Pellaro::UI
