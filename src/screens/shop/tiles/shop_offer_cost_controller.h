#pragma once
#include "meta/shop/offers/shop_cost.h"
#include "screens/common/buttons/price_button_controller.h"

namespace Tarnwick::Pellaro::UI {

// What an offer costs, at the foot of its tile.
class ShopOfferCostController final : public Engine::Component {
public:
    void SetupCost(const Shop::ShopCost& cost, bool isSoldOut);

private:
    Engine::Object* FindPart(const Shop::ShopCost& cost) const;  // none for a cost that cannot be shown

    Engine::Handle<Engine::Object> _soldOutPart, _videoPart, _freePart;  // one of them is on, or the price
    Engine::Handle<PriceButtonController> _price;

public:
    FIELDS(ShopOfferCostController, _soldOutPart, _videoPart, _freePart, _price)
};

}  // namespace Tarnwick::Pellaro::UI
