/*
 * Adds the shop's windows, sections, tiles and their parts to the engine's known vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "screens/shop/offer_details_window.h"
#include "screens/shop/window/key_loot_boxes_shop_group.h"
#include "screens/shop/window/regular_shop_group_controller.h"
#include "screens/shop/window/shop_daily_offers_group_controller.h"
#include "screens/shop/window/shop_special_offers_controller.h"
#include "screens/shop/window/shop_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensShopWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<ShopWindow, OfferDetailsWindow>();
    words.Add<ShopSpecialOffersController, ShopEventOffersController, ShopDailyOffersGroupController, KeyLootBoxesShopGroup>();
    // A single type can serve several groups, since its `_group` field says which offers it shows.
    words.Add<RegularShopGroupController>();
    // Their base ShopOfferTile is not in the list: it has pure virtual methods, so no object can
    // be made of it.
    words.Add<ShopOfferController, ShopRvExtraOfferController, ShopDailyOfferController, ShopAdvancedOfferController>();
    words.Add<SpecialOfferController, SpecialOfferBackgroundController, ShopOfferCostController, OfferDetailController>();
}

}  // namespace Tarnwick::Pellaro
