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

// One way to pay for an offer: with something that the player owns, by watching a video, or not at all.
class ShopCost {
public:
    ShopCost(const std::string& offerId, ShopCostType type, int amount, const ShopPurses& purses);

    ShopCostType Type() const { return type_; }
    bool CanBeConsumed() const;                  // at present
    Inventory::Price GetPrice() const;           // is valid only for what the player pays with something that he owns
    std::string GetNotConsumedInfoText() const;  // why he can't pay

    // Paying: false when he can't, or has not seen the video to its end. Only the rules take what he owns; until they have answered,
    // its counter shows the price as paid.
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
