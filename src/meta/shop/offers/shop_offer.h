#pragma once
#include "data/records/rewards/reward_data.h"
#include "data/records/shop/shop_balancing.h"
#include "meta/shop/offers/shop_cost.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::Shop {

using BackendModel::Rewards::RewardData;
using BackendModel::Shop::IShopOfferBalancingData;
using BackendModel::Shop::ShopGroup;
using BackendModel::Shop::ShopRewardType;

// What all offers have in common. They live as long as the shop.
class IShopOfferFacade {
public:
    IShopOfferFacade(const IShopOfferFacade&) = delete;
    IShopOfferFacade& operator=(const IShopOfferFacade&) = delete;
    virtual ~IShopOfferFacade() = default;

    const std::string& Id() const { return row_.Id; }
    const std::string& Name() const { return row_.Name; }
    bool IsEnabled() const { return row_.IsEnabled; }
    ShopGroup Group() const { return row_.Group; }  // the shop's section
    ShopRewardType RewardType() const { return row_.RewardType; }

    const std::vector<RewardData>& Rewards() const { return row_.Rewards; }
    const RewardData& FirstReward() const { return row_.Rewards.front(); }  // represents the offer on its tile
    int SumAmount() const;                                                  // of all rewards

    const ShopCost& DefaultCost() const { return cost_; }

    virtual void HandlePaid(const ShopCost&) {}  // called by the shop when the price is paid; the purchase may still fail

protected:
    IShopOfferFacade(const IShopOfferBalancingData& row, const ShopPurses& purses)
        : row_(row),
          cost_(row.Id, row.CostType, row.CostAmount, purses)
    {
        if (row_.Rewards.empty()) throw std::invalid_argument("the offer " + row_.Id + " gives nothing");
    }

private:
    const IShopOfferBalancingData row_;  // only the columns that all offers share
    const ShopCost cost_;
};

}  // namespace Tarnwick::Pellaro::Shop
