/*
 * Settles one price in one of three ways: from an inventory counter, with a rewarded video, or for
 * nothing. The constructor looks the item up once, and the other methods branch on whether that
 * pointer is set. Paying takes two steps: TryConsumeCostAsync finds out whether the price can be
 * met, then HoldBack covers the time until the backend has decided.
 */
#include "meta/shop/offers/shop_cost.h"

#include "data/records/inventory/inventory_user_data.h"

namespace Tarnwick::Pellaro::Shop {

namespace {
const char* ItemOf(ShopCostType type)  // in the inventory; null if no item is paid
{
    using namespace BackendModel::Inventory::InventoryConstants;
    switch (type) {
    case ShopCostType::Sc:
        return SoftCurrencyId;
    case ShopCostType::Hc:
        return HardCurrencyId;
    case ShopCostType::KeyCommon:
        return KeyCommonId;
    case ShopCostType::KeyRare:
        return KeyRareId;
    default:
        return nullptr;
    }
}
}  // namespace

ShopCost::ShopCost(const std::string& offerId, ShopCostType type, int amount, const ShopPurses& purses)
    : type_(type),
      amount_(amount),
      placementId_("rv_shop_" + offerId),
      videos_(purses.videos)
{
    if (auto* itemId = ItemOf(type)) item_ = purses.inventory.TryGetInventoryItem(itemId);
    else if (type != ShopCostType::RewardVideo && type != ShopCostType::Free)
        Halvene::Log::ErrorFormat("Cost type: {0} is not supported!", Engine::TextOf(type));
}

bool ShopCost::CanBeConsumed() const
{
    // With an item only its amount counts; without one, a type that is neither a video nor free
    // can't be paid.
    if (item_) return item_->Amount() >= amount_;
    return type_ == ShopCostType::RewardVideo ? videos_.IsRewardedVideoAvailable(placementId_) : type_ == ShopCostType::Free;
}

Inventory::Price ShopCost::GetPrice() const { return item_ ? item_->ConstructPrice(amount_) : Inventory::Price(); }

std::string ShopCost::GetNotConsumedInfoText() const { return item_ ? item_->Settings().NotEnoughText : "Not available"; }

Engine::Task<bool> ShopCost::TryConsumeCostAsync() const
{
    if (type_ == ShopCostType::RewardVideo) return videos_.TryPlayRewardedVideoAsync(placementId_, false);
    // Nothing is deducted here: 50 owned against a price of 80 gives false, 80 gives true and
    // stays 80.
    return Engine::CompletedTask(CanBeConsumed());
}

std::optional<Inventory::SpentAmount> ShopCost::HoldBack() const
{
    if (!item_) return std::nullopt;
    return std::optional<Inventory::SpentAmount>(std::in_place, item_->Quantity(), amount_, "shop_cost");
}

}  // namespace Tarnwick::Pellaro::Shop
