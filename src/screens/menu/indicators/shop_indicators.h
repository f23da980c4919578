#pragma once
#include "meta/shop/shop_facade.h"
#include "screens/common/ui_facade.h"
#include "screens/common/views/indicator_controller.h"

namespace Tarnwick::Pellaro::UI {

// Shows when one of today's deals is available for a video, or a chest for a video or for a key that the player has.
class IndicatorShopController final : public IndicatorController {
public:
    void Inject(const Inventory::InventoryFacade& inventory, Shop::ShopFacade& shop)
    {
        inventory_ = &inventory;
        shop_ = &shop;
    }

private:
    void Watch() override;
    void Refresh() override;
    bool IsDealReady() const;
    bool IsChestReady() const;

    const Inventory::InventoryFacade* inventory_ = nullptr;
    Shop::ShopFacade* shop_ = nullptr;

public:
    FIELDS(IndicatorShopController)
};

// Shows when something is free in the shop, until the player goes there.
class IndicatorDailyOffersController final : public IndicatorController {
public:
    void Inject(UiFacade& ui, Shop::ShopFacade& shop)
    {
        ui_ = &ui;
        shop_ = &shop;
    }

private:
    void Watch() override;
    void Refresh() override;
    void HideInShop(Halvene::UI::Window& window);

    UiFacade* ui_ = nullptr;
    Shop::ShopFacade* shop_ = nullptr;

public:
    FIELDS(IndicatorDailyOffersController)
};

}  // namespace Tarnwick::Pellaro::UI
