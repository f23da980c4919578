#include "screens/shop/tiles/shop_offer_cost_controller.h"

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;

void ShopOfferCostController::SetupCost(const Shop::ShopCost& cost, bool isSoldOut)
{
    auto* shown = isSoldOut ? _soldOutPart.Get() : FindPart(cost);
    for (auto& part : {_soldOutPart, _currencyPart, _videoPart, _freePart}) part->SetActive(part.Get() == shown);
    if (!shown) Halvene::Log::ErrorFormat("{0} is not supported by view!", Engine::TextOf(cost.Type()));
    auto price = cost.GetPrice();
    if (!price.IsValid()) return;
    _currencyIcon->SetSprite(price.Icon);
    _currencyAmount->SetTextDirectly(std::to_string(price.Amount));
}

Engine::Object* ShopOfferCostController::FindPart(const Shop::ShopCost& cost) const
{
    if (cost.GetPrice().IsValid()) return _currencyPart.Get();
    if (cost.Type() == ShopCostType::RewardVideo) return _videoPart.Get();
    return cost.Type() == ShopCostType::Free ? _freePart.Get() : nullptr;
}

}  // namespace Tarnwick::Pellaro::UI
