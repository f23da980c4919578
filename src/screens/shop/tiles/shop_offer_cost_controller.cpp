/*
 * Shows one of four parts for a cost: sold out, price, video or free.
 */
#include "screens/shop/tiles/shop_offer_cost_controller.h"

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;

void ShopOfferCostController::SetupCost(const Shop::ShopCost& cost, bool isSoldOut)
{
    auto* shown = isSoldOut ? _soldOutPart.Get() : FindPart(cost);
    // A null part matches none of them, so an unsupported cost hides all four and is logged.
    for (auto* part : {_soldOutPart.Get(), &_price->GetObject(), _videoPart.Get(), _freePart.Get()}) part->SetActive(part == shown);
    if (!shown) Halvene::Log::ErrorFormat("{0} is not supported by view!", Engine::TextOf(cost.Type()));
    if (shown == &_price->GetObject()) _price->SetupPrice(cost.GetPrice());
}

Engine::Object* ShopOfferCostController::FindPart(const Shop::ShopCost& cost) const
{
    // Comes first, so a valid price wins over the cost's type.
    if (cost.GetPrice().IsValid()) return &_price->GetObject();
    if (cost.Type() == ShopCostType::RewardVideo) return _videoPart.Get();
    return cost.Type() == ShopCostType::Free ? _freePart.Get() : nullptr;
}

}  // namespace Tarnwick::Pellaro::UI
