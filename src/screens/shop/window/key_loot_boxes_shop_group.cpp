/*
 * Hands advanced offers to three fixed tiles, chosen by the chest in the first reward, and passes
 * purchases on to the shop or refuses them.
 */
#include "screens/shop/window/key_loot_boxes_shop_group.h"

#include <set>

namespace Tarnwick::Pellaro::UI {

using Shop::ShopCostType;

void KeyLootBoxesShopGroup::Setup()
{
    std::set<ShopAdvancedOfferController*> used;
    for (auto* offer : shop_->GetAdvancedOffers(Group())) {
        auto* tile = TileOf(*offer);
        if (!tile) continue;
        // A second offer for the same chest is logged but still set up, on the tile that the first
        // one already has.
        if (!used.insert(tile).second) Halvene::Log::ErrorFormat("same offer ({0} used again, is not supported!", tile->GetObject().Name());
        tile->Setup(*offer, {this, &KeyLootBoxesShopGroup::Purchase});
    }
    // Runs after the loop, when `used` is complete: a chest without an offer has its tile hidden.
    for (auto& tile : {_commonLootBox, _rareLootBox, _epicLootBox}) tile->GetObject().SetActive(used.contains(tile.Get()));
    GetObject().SetActive(!used.empty());
}

ShopAdvancedOfferController* KeyLootBoxesShopGroup::TileOf(const Shop::ShopAdvancedOfferFacade& offer) const
{
    auto chest = offer.FirstReward().RewardId;
    switch (chest) {
    case Rewards::RewardId::LootBoxCommon:
        return _commonLootBox.Get();
    case Rewards::RewardId::LootBoxRare:
        return _rareLootBox.Get();
    case Rewards::RewardId::LootBoxEpic:
        return _epicLootBox.Get();
    default:
        Halvene::Log::ErrorFormat("unsupported reward id {0}", Engine::TextOf(chest));
        return nullptr;
    }
}

void KeyLootBoxesShopGroup::Purchase(Shop::ShopAdvancedOfferFacade& offer, const Shop::ShopCost& cost)
{
    // A video that can't be watched yet is refused just like a cost that can't be paid.
    bool isTooEarly = cost.Type() == ShopCostType::RewardVideo && !offer.CanWatchRewardVideo();
    if (isTooEarly || !cost.CanBeConsumed()) Refuse(cost);
    else shop_->PurchaseAdvancedOffer(offer, cost.Type()).Forget();
}

}  // namespace Tarnwick::Pellaro::UI
