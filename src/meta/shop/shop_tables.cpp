/*
 * States the rules that the rows of the shop's tables must keep. The Check methods walk their own
 * table and hand each condition to the TableCheck with the offer's id, so that a message can name
 * the row. Regular, special and event offers share the rules in CheckOffer, while advanced and
 * daily offers have lists of their own.
 */
#include "meta/shop/shop_tables.h"

#include "meta/game/balancing/table_check.h"

namespace Tarnwick::Pellaro::Shop {

using namespace BackendModel::Shop;

namespace {
// Takes the interface that the row types have in common, so a rule added here applies to regular,
// special and event offers alike.
void CheckOffer(const IShopOfferBalancingData& offer, TableCheck& check)
{
    check.Expect(!offer.Name.empty(), offer.Id, "offer name is not set");
    check.Expect(offer.Group != ShopGroup::None, offer.Id, "Group is None");
    check.Expect(offer.CostType != ShopCostType::None, offer.Id, "CostType is None");
    check.Expect(offer.CostAmount > 0, offer.Id, "CostAmount is not a positive value");
    check.Expect(offer.RewardType != ShopRewardType::None, offer.Id, "RewardType is None");
}

// Adds to the common rules what a special offer needs besides a price and a reward: a start
// condition with its parameter, and a layout, by which the settings select the views.
void CheckSpecialOffer(const ShopSpecialOfferBalancingData& offer, TableCheck& check)
{
    CheckOffer(offer, check);
    check.Expect(offer.StartConditionId != Game::GameConditionId::None, offer.Id, "StartConditionId is None");
    check.Expect(!offer.StartConditionParameter.empty(), offer.Id, "StartConditionParameter is not set");
    check.Expect(!offer.OfferLayout.empty(), offer.Id, "OfferLayout is not set");
}
}  // namespace

void ShopOffersBalancingProvider::Check(TableCheck& check) const
{
    for (auto& offer : *this) CheckOffer(offer, check);
}

void ShopAdvancedOfferBalancingProvider::Check(TableCheck& check) const
{
    for (auto& offer : *this) {
        check.Expect(offer.RewardType != ShopRewardType::None, offer.Id, "RewardType is set to None");
        check.Expect(offer.Group != ShopGroup::None, offer.Id, "Group is set to None");
        check.Expect(!offer.Name.empty(), offer.Id, "Name is not provided");
        check.Expect(offer.CostAmount > 0, offer.Id, "CostAmount is not a positive value");
        // None and Undefined differ here: None counts as a forgotten entry, while Undefined is
        // accepted and stands for an offer without an alternative price.
        check.Expect(offer.AlternativeCostType != ShopCostType::None, offer.Id, "AlternativeCostType is set to None");
        // Undefined with an amount of 0 passes, but coins with an amount of 0 do not.
        check.Expect(offer.AlternativeCostAmount > 0 || offer.AlternativeCostType == ShopCostType::Undefined, offer.Id,
                     "AlternativeCostAmount is not a positive value for a defined alternative reward");
    }
}

void ShopDailyOfferBalancingProvider::Check(TableCheck& check) const
{
    for (auto& offer : *this) {
        check.Expect(offer.CostAmount > 0, offer.Id, "CostAmount is not a positive value");
        // The daily draw picks offers by cost type, so a deal with None would not come up in it.
        check.Expect(offer.CostType != ShopCostType::None, offer.Id, "CostType is None");
        // The draw takes at most one offer per group. Deals with an empty group would count as one
        // group and push each other out.
        check.Expect(!offer.PackGroupId.empty(), offer.Id, "PackGroupId is not set");
        check.Expect(offer.PerDayMax > 0, offer.Id, "PerDayMax is not a positive value");
        check.Expect(offer.RewardType != ShopRewardType::None, offer.Id, "RewardType is None");
    }
}

void ShopSpecialOffersBalancingProvider::Check(TableCheck& check) const
{
    for (auto& offer : *this) CheckSpecialOffer(offer, check);
}

void ShopEventOffersBalancingProvider::Check(TableCheck& check) const
{
    // Event rows can be passed as special ones, so both tables follow the same rules.
    for (auto& offer : *this) CheckSpecialOffer(offer, check);
}

}  // namespace Tarnwick::Pellaro::Shop
