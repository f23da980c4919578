/*
 * Owns the offers of the shop in public lists, which the constructor fills and the shop's systems
 * then read and update.
 */
#pragma once
#include "meta/game/balancing/balancing_facade.h"
#include "meta/shop/offers/shop_advanced_offer.h"
#include "meta/shop/offers/shop_limited_offers.h"
#include "meta/shop/offers/shop_special_offers.h"

namespace Tarnwick::Pellaro::Shop {

// Everything that the shop sells, created from its tables and in their order.
class ShopOffers {
public:
    ShopOffers(const ShopSettings& settings, const BalancingFacade& balancing, const ShopModel& model, StorageFacade& storage,
               const TimeFacade& time, const Inventory::InventoryFacade& inventory, Ads::IRewardedVideos& videos,
               Tutorial::ITutorials& tutorials);

    // Adding to the end of a deque leaves its other elements where they are, so references to
    // earlier offers stay valid.
    std::deque<ShopOfferFacade> Regular;
    std::deque<ShopAdvancedOfferFacade> Advanced;
    std::deque<ShopDailyOfferFacade> Daily;
    std::deque<ShopSpecialOfferFacade> Special;
    std::deque<ShopEventOfferFacade> Event;

private:
    // Must stay below Special: members are initialized in the order of their declaration, and the
    // calendar is built from that list.
    const ShopCalendar calendar_;
};

}  // namespace Tarnwick::Pellaro::Shop
