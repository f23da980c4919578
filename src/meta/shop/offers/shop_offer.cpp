/*
 * Adds up the amounts of an offer's rewards, whatever their kinds.
 */
#include "meta/shop/offers/shop_offer.h"

namespace Tarnwick::Pellaro::Shop {

int IShopOfferFacade::SumAmount() const
{
    int sum = 0;
    for (auto& reward : Rewards()) sum += reward.Amount;
    return sum;
}

}  // namespace Tarnwick::Pellaro::Shop
