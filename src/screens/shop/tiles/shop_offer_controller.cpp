#include "screens/shop/tiles/shop_offer_controller.h"

#include "engine/canvas/controls/button.h"

namespace Tarnwick::Pellaro::UI {

void ShopOfferController::OnCreated() { GetObject().Find<Engine::Button>()->clicked.Join({this, &ShopOfferController::HandleClick}); }

void ShopOfferController::Setup(Shop::ShopOfferFacade& offer, Buy buy)
{
    offer_ = &offer;
    buy_ = std::move(buy);
    if (offer.RewardType() == Shop::ShopRewardType::LootBox) _title->SetText(offer.Name());
    else _title->SetTextDirectly(std::to_string(offer.FirstReward().Amount));
    GetObject().Find<Engine::Image>()->SetSprite(offer.Background());
    _icon->SetSprite(offer.GetIcon());
    followed_.End();
    offer.ToDayLeft().Subscribe({followed_, this, &ShopOfferController::ShowWhatIsLeft}, withCall);
}

void ShopOfferController::ShowWhatIsLeft()
{
    _icon->SetGrey(offer_->IsSoldOut());
    _costController->SetupCost(offer_->DefaultCost(), offer_->IsSoldOut());
}

}  // namespace Tarnwick::Pellaro::UI
