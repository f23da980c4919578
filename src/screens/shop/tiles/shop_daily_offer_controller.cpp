/*
 * Fills the tile of a daily deal and passes clicks on it to the action from Setup. A sold-out deal
 * keeps its reward and amount, but turns grey, loses its particles and gets the sold-out cost.
 */
#include "screens/shop/tiles/shop_daily_offer_controller.h"

#include "engine/canvas/controls/button.h"

namespace Tarnwick::Pellaro::UI {

void ShopDailyOfferController::OnCreated()
{
    GetObject().Get<Engine::Button>().clicked.Join({this, &ShopDailyOfferController::HandleClick});
}

void ShopDailyOfferController::Setup(Shop::ShopDailyOfferFacade& offer, Buy buy)
{
    offer_ = &offer;
    buy_ = std::move(buy);
    _title->SetTextDirectly(std::to_string(offer.FirstReward().Amount));
    GetObject().Get<Engine::Image>().SetGrey(offer.IsSoldOut());
    _shineParticles->SetActive(!offer.IsSoldOut());
    _costController->SetupCost(offer.DefaultCost(), offer.IsSoldOut());
    _rewardHolder->ShowPicture(offer.FirstReward());
    // The holder's scale is set each time, so a tile that showed a character before returns to the
    // default size.
    float scale = offer.HasCharacterReward() ? _characterRewardHolderScale : _defaultRewardHolderScale;
    _rewardHolder->GetTransform().SetLocalScale(Engine::Vector3(scale));
}

}  // namespace Tarnwick::Pellaro::UI
