#pragma once
#include "screens/shop/tiles/shop_advanced_offer_controller.h"
#include "screens/shop/window/shop_group_controller_base.h"

namespace Tarnwick::Pellaro::UI {

// The three chests that are opened with keys. Each has its own tile.
class KeyLootBoxesShopGroup final : public ShopGroupControllerBase {
public:
    Shop::ShopGroup Group() const override { return Shop::ShopGroup::KeyPacks; }
    void Setup() override;

private:
    ShopAdvancedOfferController* TileOf(const Shop::ShopAdvancedOfferFacade& offer) const;  // null, and an error, for anything else
    void Purchase(Shop::ShopAdvancedOfferFacade& offer, const Shop::ShopCost& cost);

    Engine::Handle<ShopAdvancedOfferController> _commonLootBox;
    Engine::Handle<ShopAdvancedOfferController> _rareLootBox;
    Engine::Handle<ShopAdvancedOfferController> _epicLootBox;

public:
    FIELDS_OF(ShopGroupControllerBase, KeyLootBoxesShopGroup, _commonLootBox, _rareLootBox, _epicLootBox)
};

}  // namespace Tarnwick::Pellaro::UI
