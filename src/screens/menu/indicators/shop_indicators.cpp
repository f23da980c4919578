/*
 * Runs two dots for the shop: one for deals and chests that the player can get now, one for a free
 * daily offer. Both work out their answer afresh from the shop's state in Refresh and stay off
 * while the shop is locked.
 */
#include "screens/menu/indicators/shop_indicators.h"

#include "screens/common/main_screen_window.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;
using Shop::ShopGroup;

void IndicatorShopController::Watch()
{
    RefreshOn(inventory_->OnChanged());
    RefreshOn(shop_->OnDailyShopOfferBought());
    RefreshOn(shop_->OnAdvancedShopOfferBought());
    RefreshOn(shop_->OnLimitedOffersRefreshed());
}

void IndicatorShopController::Refresh()
{
    if (shop_->IsShopUnlocked() && (IsDealReady() || IsChestReady())) View().SetAnimated(true);
    else View().SetInstant(false);
}

bool IndicatorShopController::IsDealReady() const
{
    return std::ranges::any_of(shop_->GetDailyOffers(),
                               [](auto* offer) { return !offer->IsSoldOut() && offer->DefaultCost().Type() == ShopCostType::RewardVideo; });
}

bool IndicatorShopController::IsChestReady() const
{
    // A pack without an alternative cost does not count, even if its default cost could be paid.
    return std::ranges::any_of(shop_->GetAdvancedOffers(ShopGroup::KeyPacks), [](auto* offer) {
        return offer->AlternativeCost() && (offer->CanWatchRewardVideo() || offer->DefaultCost().CanBeConsumed());
    });
}

void IndicatorDailyOffersController::Watch()
{
    RefreshOn(shop_->OnLimitedOffersRefreshed());
    // Not through RefreshOn, because the handler needs the window itself; sharing watched_ still
    // ends it in OnDisabled.
    ui_->WindowWillShow().Subscribe({watched_, this, &IndicatorDailyOffersController::HideInShop});
}

void IndicatorDailyOffersController::Refresh()
{
    if (shop_->IsShopUnlocked() && shop_->IsFreeDailyOfferAvailable()) View().SetAnimated(true);
    else View().SetInstant(false);
}

void IndicatorDailyOffersController::HideInShop(Halvene::UI::Window& window)
{
    auto* screen = dynamic_cast<MainScreenWindow*>(&window);
    // The visit is not remembered: the next Refresh shows the dot again if an offer is still free.
    if (screen && screen->Type() == MainScreenType::Shop) View().SetAnimated(false);
}

}  // namespace Tarnwick::Pellaro::UI
