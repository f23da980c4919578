#include "screens/shop/tiles/shop_rv_extra_offer_controller.h"

#include "engine/canvas/controls/button.h"
#include "toolkit/text/numbers.h"

namespace Tarnwick::Pellaro::UI {

void ShopRvExtraOfferController::OnCreated()
{
    GetObject().Find<Engine::Button>()->clicked.Join({this, &ShopRvExtraOfferController::HandleClick});
}

void ShopRvExtraOfferController::Setup(Shop::ShopOfferFacade& offer, Buy buy)
{
    offer_ = &offer;
    buy_ = std::move(buy);
    _amount->SetTextDirectly("+" + ToFormattedNumber(offer.FirstReward().Amount));
    GetObject().Find<Engine::Image>()->SetSprite(offer.Background());
    _icon->SetSprite(offer.GetIcon());
    followed_.End();
    offer.ToDayLeft().Subscribe({followed_, this, &ShopRvExtraOfferController::ShowWhatIsLeft}, withCall);
}

void ShopRvExtraOfferController::ShowWhatIsLeft()
{
    _icon->SetGrey(offer_->IsSoldOut());
    _activeBackground->SetActive(!offer_->IsSoldOut());
    _inActiveBackground->SetActive(offer_->IsSoldOut());
    _adsCounter->SetTextDirectly(fmt::format("{}/{}", offer_->ToDayLeft().Value(), offer_->PerDayMax()));
}

}  // namespace Tarnwick::Pellaro::UI
