#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/shop/offers/shop_cost.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// What an offer costs, at the foot of its tile.
class ShopOfferCostController final : public Engine::Component {
public:
    void SetupCost(const Shop::ShopCost& cost, bool isSoldOut);

private:
    Engine::Object* FindPart(const Shop::ShopCost& cost) const;  // none for a cost that cannot be shown

    Engine::Handle<Engine::Object> _soldOutPart, _currencyPart, _videoPart, _freePart;  // one of them is on
    Engine::Handle<Engine::Image> _currencyIcon;
    Engine::Handle<Halvene::UI::Label> _currencyAmount;

public:
    FIELDS(ShopOfferCostController, _soldOutPart, _currencyPart, _videoPart, _freePart, _currencyIcon, _currencyAmount)
};

}  // namespace Tarnwick::Pellaro::UI
