/*
 * Fills the section of daily deals with pooled tiles, sets its timer, and lets a purchase through
 * only if the base's check passes.
 */
#include "screens/shop/window/shop_daily_offers_group_controller.h"

namespace Tarnwick::Pellaro::UI {

void ShopDailyOffersGroupController::Inject(UiFacade& ui, Shop::ShopFacade& shop, ViewPoolFacade& pools)
{
    ShopGroupControllerBase::Inject(ui, shop);
    offers_.emplace(pools, *_offerTemplate, *_offersContainer);
}

void ShopDailyOffersGroupController::Setup()
{
    auto offers = shop_->GetDailyOffers();
    GetObject().SetActive(!offers.empty());
    // Clears the tiles of the previous run, or they would stay beside the new ones.
    offers_->Reset();
    for (auto* offer : offers) offers_->Spawn(SiblingPlace::Last).Setup(*offer, {this, &ShopDailyOffersGroupController::PurchaseOffer});
    // Set on each run, so a refresh of the offers also renews the time.
    _timerView->SetupLeftTicks(shop_->GetLimitedOffersLeftTicks());
}

void ShopDailyOffersGroupController::PurchaseOffer(Shop::ShopDailyOfferFacade& offer)
{
    if (CanBuy(offer)) shop_->PurchaseDailyOffer(offer).Forget();
}

}  // namespace Tarnwick::Pellaro::UI
