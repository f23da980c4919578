/*
 * Fills a section with a pooled tile for each offer of its group and, where the section has one,
 * the extra tile for a video.
 */
#include "screens/shop/window/regular_shop_group_controller.h"

namespace Tarnwick::Pellaro::UI {

void RegularShopGroupController::Inject(UiFacade& ui, Shop::ShopFacade& shop, ViewPoolFacade& pools)
{
    ShopGroupControllerBase::Inject(ui, shop);
    // Setup uses this handler unchecked, so Inject has to come first.
    offers_.emplace(pools, *_offerTemplate, *_offersContainer);
}

void RegularShopGroupController::Setup()
{
    auto offers = shop_->GetOffers(_group);
    GetObject().SetActive(!offers.empty());
    // Setup runs again after purchases, so the earlier tiles go before new ones are spawned.
    offers_->Reset();
    for (auto* offer : offers) offers_->Spawn(SiblingPlace::Last).Setup(*offer, {this, &RegularShopGroupController::PurchaseRegularOffer});

    if (!_rvExtraOfferController) return;
    auto* extra = shop_->GetExtraOffer(_group);
    // Without an extra offer, its tile is hidden and not set up.
    _rvExtraOfferController->GetObject().SetActive(extra != nullptr);
    if (extra) _rvExtraOfferController->Setup(*extra, {this, &RegularShopGroupController::PurchaseRegularOffer});
}

void RegularShopGroupController::PurchaseRegularOffer(Shop::ShopOfferFacade& offer)
{
    if (CanBuy(offer)) shop_->PurchaseRegularOffer(offer).Forget();
}

}  // namespace Tarnwick::Pellaro::UI
