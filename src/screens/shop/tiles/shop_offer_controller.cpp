/*
 * Fills in a pack's title and cost.
 */
#include "screens/shop/tiles/shop_offer_controller.h"

namespace Tarnwick::Pellaro::UI {

void ShopOfferController::ShowOffer(const Shop::ShopOfferFacade& offer)
{
    // Chests go by their name; other packs show the amount of their first reward, such as "500".
    if (offer.RewardType() == Shop::ShopRewardType::LootBox) _title->SetText(offer.Name());
    else _title->SetTextDirectly(std::to_string(offer.FirstReward().Amount));
}

void ShopOfferController::ShowWhatIsLeft(const Shop::ShopOfferFacade& offer)
{
    _costController->SetupCost(offer.DefaultCost(), offer.IsSoldOut());
}

}  // namespace Tarnwick::Pellaro::UI
