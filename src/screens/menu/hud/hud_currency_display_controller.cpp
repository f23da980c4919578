/*
 * Adds fading and a way to the shop to a plain item counter.
 */
#include "screens/menu/hud/hud_currency_display_controller.h"

namespace Tarnwick::Pellaro::UI {

void HudCurrencyDisplayController::Inject(const Inventory::InventoryFacade& inventory, Shop::ShopFacade& shop, UiFacade& ui)
{
    InventoryItemDisplayController::Inject(inventory);
    shop_ = &shop;
    ui_ = &ui;
}

void HudCurrencyDisplayController::SetVisible(bool isVisible)
{
    // A fade still under way would otherwise work against the new one on the same CanvasGroup.
    fade_.Kill();
    fade_ = Fade(GetObject().Get<Engine::CanvasGroup>(), isVisible, _fadeDuration);
}

void HudCurrencyDisplayController::HandleClick()
{
    if (!shop_->TryOpenShop(_shopGroup)) ui_->ShowTooltipText("Play more cups to unlock this.");
}

}  // namespace Tarnwick::Pellaro::UI
