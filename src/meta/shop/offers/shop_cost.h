#pragma once
#include "data/records/shop/shop_balancing.h"
#include "meta/economy/inventory/inventory_facade.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/rewarded_videos.h"

namespace Tarnwick::Pellaro::Shop {

using BackendModel::Shop::ShopCostType;

// What prices are paid with.
struct ShopPurses {
    const Inventory::InventoryFacade& inventory;
    Ads::IRewardedVideos& videos;
};

// One way to pay for an offer: with something that the player owns, with a video, or with nothing at all.
class ShopCost {
public:
    ShopCost(const std::string& offerId, ShopCostType type, int amount, const ShopPurses& purses);

    ShopCostType Type() const { return type_; }
    bool CanBeConsumed() const;                  // right now
    Inventory::Price GetPrice() const;           // only valid if the player pays with something from the inventory
    std::string GetNotConsumedInfoText() const;  // why the player can't pay

    // Paying. TryConsumeCostAsync returns false if the player can't pay or stops the video early. Only the backend rules take items: until
    // they answer, HoldBack makes the counter show the price as paid.
    Engine::Task<bool> TryConsumeCostAsync() const;
    std::optional<Inventory::SpentAmount> HoldBack() const;

private:
    ShopCostType type_;
    int amount_;
    std::string placementId_;  // of its video
    Inventory::InventoryItemFacade* item_ = nullptr;
    Ads::IRewardedVideos& videos_;
};

}  // namespace Tarnwick::Pellaro::Shop
