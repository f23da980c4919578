/*
 * Sets up the shop's sections when the window shows or resumes and after a purchase or refresh,
 * and scrolls to a section on request. The subscriptions to the shop last from OnWillShow to
 * OnWillHide. A refused purchase comes back from its section as a signal, which ends in a tooltip,
 * a scroll to the right packs, or both.
 */
#include "screens/shop/window/shop_window.h"

#include "engine/canvas/layout/layout_part.h"

#include <algorithm>

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;
using Shop::ShopGroup;

void ShopWindow::Initialize()
{
    for (auto& section : _groupControllers)
        section->OnTryPurchaseWithoutConditionsMet().Join({this, &ShopWindow::HandlePurchaseAttemptWithoutResources});
}

void ShopWindow::OnWillShow()
{
    SetupGroups();
    shop_->OnRegularShopOfferBought().Subscribe({shown_, this, &ShopWindow::SetupGroups});
    shop_->OnAdvancedShopOfferBought().Subscribe({shown_, this, &ShopWindow::SetupGroups});
    shop_->OnSpecialShopOfferBought().Subscribe({shown_, this, &ShopWindow::SetupGroups});
    shop_->OnDailyShopOfferBought().Subscribe({shown_, this, &ShopWindow::SetupGroups});
    shop_->OnLimitedOffersRefreshed().Subscribe({shown_, this, &ShopWindow::SetupGroups});
    ScrollToTop(*_scroll);
    // Comes after SetupGroups, which puts the sections in their places, and after the scroll to
    // the top, which would undo it.
    if (wanted_ != ShopGroup::None) ScrollToShopGroup(wanted_, false);
}

void ShopWindow::OnWillHide()
{
    shown_.End();
    gliding_.Cancel();
    // Forgotten on hiding, so that the next opening starts at the top again.
    wanted_ = ShopGroup::None;
}

void ShopWindow::SetupGroups()
{
    for (auto& section : _groupControllers) Engine::Guarded([&] { section->Setup(); });
    // Arranged at once, because a scroll may follow directly and reads the sections' positions.
    Engine::ArrangeNow(*_scroll->Content());
}

void ShopWindow::ScrollToShopGroup(ShopGroup group, bool withAnimation)
{
    auto section = std::ranges::find_if(_groupControllers, [=](auto& other) { return other->Group() == group; });
    if (section == _groupControllers.end())
        return Halvene::Log::ErrorFormat("There is no group in controllers: {0}", Engine::TextOf(group));
    // Too early to scroll, so the group waits for OnWillShow, whose own call relies on IsShowing
    // to get past this check.
    if (!IsVisible() && !IsShowing()) {
        wanted_ = group;
        return;
    }
    gliding_.Cancel();
    // The cancelled source would stop the next glide too, so that one gets a new source.
    gliding_ = {};
    auto& rect = *(*section)->GetTransform().Rect();
    if (withAnimation) SetScrollToAsync(*_scroll, rect, _autoScrollDuration, gliding_.Token()).Forget();
    else SetScrollTo(*_scroll, rect);
}

void ShopWindow::HandlePurchaseAttemptWithoutResources(const Shop::ShopCost& cost)
{
    switch (cost.Type()) {
    case ShopCostType::Sc:
    case ShopCostType::Hc:
        ui_->ShowTooltipText(cost.GetNotConsumedInfoText());
        return ScrollToShopGroup(cost.Type() == ShopCostType::Sc ? ShopGroup::ScPacks : ShopGroup::HcPacks, true);
    case ShopCostType::RewardVideo:
        return ui_->ShowTooltipText("Reward video not ready. Try again later!");
    case ShopCostType::KeyCommon:
    // No section is chosen for keys, so the player just gets the text.
    case ShopCostType::KeyRare:
        return ui_->ShowTooltipText(cost.GetNotConsumedInfoText());
    default:
        return Halvene::Log::ErrorFormat("Failed to purchase with a cost type that should always be available. ShopCostType: {0}",
                                         Engine::TextOf(cost.Type()));
    }
}

}  // namespace Tarnwick::Pellaro::UI
