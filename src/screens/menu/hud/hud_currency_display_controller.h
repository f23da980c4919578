#pragma once
#include "engine/canvas/controls/button.h"
#include "meta/shop/shop_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/fading.h"
#include "screens/menu/hud/inventory_item_display_controller.h"

namespace Tarnwick::Pellaro::UI {

// A counter in the menu, with a button to get more.
class HudCurrencyDisplayController : public InventoryItemDisplayController {
public:
    void Inject(const Inventory::InventoryFacade& inventory, Shop::ShopFacade& shop, UiFacade& ui);
    void SetVisible(bool isVisible);

    void OnCreated() override { _moreButton->clicked.Join({this, &HudCurrencyDisplayController::HandleClick}); }

protected:
    virtual void HandleClick();

    UiFacade* ui_ = nullptr;
    Engine::Handle<Engine::Button> _moreButton;

private:
    Shop::ShopFacade* shop_ = nullptr;
    Engine::Tween fade_;

    BackendModel::Shop::ShopGroup _shopGroup{};  // the section of the shop that sells it
    float _fadeDuration = 0.3f;                  // seconds

public:
    FIELDS_OF(InventoryItemDisplayController, HudCurrencyDisplayController, _moreButton, _shopGroup, _fadeDuration)
};

}  // namespace Tarnwick::Pellaro::UI
