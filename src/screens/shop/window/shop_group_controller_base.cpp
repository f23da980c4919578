/*
 * Decides whether an offer can be bought and otherwise tells the player why, with sold out checked
 * before the cost.
 */
#include "screens/shop/window/shop_group_controller_base.h"

namespace Tarnwick::Pellaro::UI {

bool ShopGroupControllerBase::CanBuy(const Shop::IShopLimitedOfferFacade& offer)
{
    if (offer.IsSoldOut()) ui_->ShowTooltipText("Sold out.\nPlease come back tomorrow.");
    else if (!offer.DefaultCost().CanBeConsumed()) Refuse(offer.DefaultCost());
    else return true;
    return false;
}

}  // namespace Tarnwick::Pellaro::UI
