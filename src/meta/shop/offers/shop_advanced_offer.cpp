/*
 * Extends a shop offer with further ways to pay: an alternative cost, if the balancing row has
 * one, and a reward video with a cooldown. The time of the last video is saved under the offer's
 * id, so the cooldown outlasts a restart.
 */
#include "meta/shop/offers/shop_advanced_offer.h"

namespace Tarnwick::Pellaro::Shop {

namespace {
std::string SaveKeyOf(const IShopOfferFacade& offer) { return "Shop/Advanced/" + offer.Id(); }
}  // namespace

// VideoCostCooldown is in minutes: 5 becomes 300 seconds of ticks.
ShopAdvancedOfferFacade::ShopAdvancedOfferFacade(const BackendModel::Shop::ShopAdvancedOfferBalancingData& row, const ShopPurses& purses,
                                                 StorageFacade& storage, const TimeFacade& time)
    : IShopOfferFacade(row, purses),
      videoCost_(row.Id, ShopCostType::RewardVideo, 1, purses),
      videoCooldown_(Engine::ticksPerSecond * 60 * row.VideoCostCooldown),
      storage_(storage),
      time_(time)
{
    if (row.AlternativeCostType != ShopCostType::Undefined)
        alternativeCost_.emplace(row.Id, row.AlternativeCostType, row.AlternativeCostAmount, purses);
    auto saved = storage_.GetData<Save>(SaveKeyOf(*this));
    if (!saved) return;
    lastVideo_ = saved->LastVideoRewardProvidedTick;
    // A saved time in the future would end the cooldown later than one full cooldown from now, so
    // it is begun again.
    if (lastVideo_ > time_.GetCurrentTicks()) BeginVideoCooldown();  // the clock was wrong
}

const ShopCost& ShopAdvancedOfferFacade::CurrentCost() const
{
    return alternativeCost_ && !DefaultCost().CanBeConsumed() ? *alternativeCost_ : DefaultCost();
}

const ShopCost* ShopAdvancedOfferFacade::CostOf(ShopCostType type) const
{
    // The default cost comes first, so an offer whose default is itself a reward video returns
    // that cost, not videoCost_.
    if (type == DefaultCost().Type()) return &DefaultCost();
    if (alternativeCost_ && type == alternativeCost_->Type()) return &*alternativeCost_;
    return type == ShopCostType::RewardVideo ? &videoCost_ : nullptr;
}

Engine::Ticks ShopAdvancedOfferFacade::GetVideoRewardCooldownTicksLeft() const
{
    return time_.TicksUntil(lastVideo_ + videoCooldown_, videoCooldown_);
}

void ShopAdvancedOfferFacade::HandlePaid(const ShopCost& cost)
{
    if (cost.Type() == ShopCostType::RewardVideo) BeginVideoCooldown();
}

void ShopAdvancedOfferFacade::BeginVideoCooldown()
{
    lastVideo_ = time_.GetCurrentTicks();
    Save save;
    save.LastVideoRewardProvidedTick = lastVideo_;
    storage_.SaveData(SaveKeyOf(*this), save);
}

}  // namespace Tarnwick::Pellaro::Shop
