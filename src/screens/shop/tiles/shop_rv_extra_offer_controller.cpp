/*
 * Shows the first reward's amount once per setup, but the backgrounds and the counter again
 * whenever the number left today changes.
 */
#include "screens/shop/tiles/shop_rv_extra_offer_controller.h"

#include "toolkit/text/numbers.h"

namespace Tarnwick::Pellaro::UI {

void ShopRvExtraOfferController::ShowOffer(const Shop::ShopOfferFacade& offer)
{
    _amount->SetTextDirectly("+" + ToFormattedNumber(offer.FirstReward().Amount));
}

void ShopRvExtraOfferController::ShowWhatIsLeft(const Shop::ShopOfferFacade& offer)
{
    _activeBackground->SetActive(!offer.IsSoldOut());
    _inActiveBackground->SetActive(offer.IsSoldOut());
    // What is left comes first: 2 of 5 reads "2/5".
    _adsCounter->SetTextDirectly(fmt::format("{}/{}", offer.ToDayLeft().Value(), offer.PerDayMax()));
}

}  // namespace Tarnwick::Pellaro::UI
