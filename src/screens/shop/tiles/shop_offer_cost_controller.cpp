#include "screens/shop/tiles/shop_offer_cost_controller.h"

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;

void ShopOfferCostController::SetupCost(const Shop::ShopCost& cost, bool isSoldOut)
{
    auto price = cost.GetPrice();
    _soldOutPart->SetActive(isSoldOut);
    _currencyPart->SetActive(!isSoldOut && price.IsValid());
    _videoPart->SetActive(!isSoldOut && cost.Type() == ShopCostType::RewardVideo);
    _freePart->SetActive(!isSoldOut && cost.Type() == ShopCostType::Free);
    if (!price.IsValid()) return;
    _currencyIcon->SetSprite(price.Icon);
    _currencyAmount->SetTextDirectly(std::to_string(price.Amount));
}

}  // namespace Tarnwick::Pellaro::UI
