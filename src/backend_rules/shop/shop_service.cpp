/*
 * Sells an offer to the player: finds its row and prices, takes the payment, then gives the
 * rewards. FindOffer picks the table by the type of offer and brings the result into one shape, a
 * row with a list of prices, so that TryConsumeCost need not know the type. The first loot box
 * bought for Hc leaves this path and is opened by its own method, which sets a flag in the
 * player's data that keeps later ones on the normal path.
 */
#include "backend_rules/shop/shop_service.h"

#include "backend_rules/backend_rules.h"
#include "data/records/loot_boxes/loot_box_types.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Shop {

using namespace BackendModel::Shop;
namespace Items = BackendModel::Inventory::InventoryConstants;
namespace LootBoxTypes = BackendModel::LootBoxes::LootBoxTypes;
using BackendModel::Rewards::AllRewardsData;
using Halvene::Log;

namespace {
constexpr int failedCode = 1;

template <class Row> const Row* Find(const std::vector<Row>& rows, const std::string& id)
{
    // The pointer leads into the table's own vector, so it is valid only as long as the table is.
    auto found = std::ranges::find(rows, id, &Row::Id);
    return found == rows.end() ? nullptr : &*found;
}
}  // namespace

ShopService::ShopService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(BackendModel::Shop::ShopConstants::PurchaseOfferMethodName, this, &ShopService::PurchaseOffer);
}

BackendResponse<PurchaseOfferResponse> ShopService::PurchaseOffer(const PurchaseOfferParameters& parameters)
{
    // Looked up before the user data is opened, so an unknown id changes nothing.
    auto offer = FindOffer(parameters.OfferType, parameters.OfferId);
    if (!offer) return BackendResponse<>::Fail("No offer with id: " + parameters.OfferId + " in balancing", failedCode);

    auto rewards = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // Payment comes before the rewards, since this is the last point at which the purchase is
        // refused.
        if (!TryConsumeCost(userData, *offer, parameters.CostType))
            return BackendResponse<>::Fail("Couldn't consume cost for offer!", failedCode);
        auto isLootBoxForHc = offer->row->RewardType == ShopRewardType::LootBox && parameters.CostType == ShopCostType::Hc;
        if (isLootBoxForHc && !userData->LootBoxesUserData->HadPurchaseLootboxForHc) {
            ProvideFirstLootBoxForHc(userData, *offer, *rewards);
            return BackendResponse<>::Ok();
        }
        rules_.rewards.ProvideRewards(userData, offer->row->Rewards, rewards, true);
        // Event offers are requested with the type Special too, so their purchases go into the
        // same list.
        if (parameters.OfferType == ShopOfferType::Special)
            userData->ShopUserData->SpecialOfferPurchasesData.push_back({parameters.OfferId, {{rules_.Now()}}});
        return BackendResponse<>::Ok();
    });
    return {answer, PurchaseOfferResponse{rewards}};
}

std::optional<ShopService::Offer> ShopService::FindOffer(ShopOfferType type, const std::string& id) const
{
    auto& tables = rules_.tables;
    const IShopOfferBalancingData* row = nullptr;
    switch (type) {
    case ShopOfferType::Advanced: {
        auto* advanced = Find(tables.shopAdvancedOffers.Value(), id);
        if (!advanced) return std::nullopt;
        // An offer that costs 50 Hc or 1000 Sc gets three prices, as a video for 0 is added to the
        // two from the row.
        return Offer{advanced,
                     {{advanced->CostType, advanced->CostAmount},
                      {advanced->AlternativeCostType, advanced->AlternativeCostAmount},
                      {ShopCostType::RewardVideo, 0}}};
    }
    case ShopOfferType::Daily:
        row = Find(tables.shopDailyOffers.Value(), id);
        break;
    case ShopOfferType::Special:
        row = Find(tables.shopSpecialOffers.Value(), id);
        // The special table goes first: an id that is in both tables means the special offer.
        if (!row) row = Find(tables.shopEventOffers.Value(), id);
        break;
    // An unlisted type is logged and then served from the regular table, which works only while
    // this case stands directly above Regular.
    default:
        Log::ErrorFormat("Case for {0} {1} is not specified. Using regular balancing", "ShopOfferType", Engine::TextOf(type));
        [[fallthrough]];
    case ShopOfferType::Regular:
        row = Find(tables.shopOffers.Value(), id);
    }
    if (!row) return std::nullopt;
    return Offer{row, {{row->CostType, row->CostAmount}}};
}

bool ShopService::TryConsumeCost(UserDataResource& userData, const Offer& offer, ShopCostType kind) const
{
    // The request names only the kind of payment; the amount comes from the offer, and a kind that
    // the offer does not list is refused. So Free works only for an offer that has Free among its
    // prices.
    auto price = std::ranges::find(offer.prices, kind, &Price::kind);
    if (price == offer.prices.end()) return false;
    auto consume = [&](std::string_view itemId) { return rules_.inventory.TryConsumeAmount(userData, itemId, price->amount); };
    switch (kind) {
    case ShopCostType::Hc:
        return consume(Items::HardCurrencyId);
    case ShopCostType::Sc:
        return consume(Items::SoftCurrencyId);
    case ShopCostType::KeyCommon:
        return consume(Items::KeyCommonId);
    case ShopCostType::KeyRare:
        return consume(Items::KeyRareId);
    case ShopCostType::RewardVideo:  // the client has shown it
    case ShopCostType::Free:
        return true;
    default:
        return false;
    }
}

// The first one always contains a card of the best rarity that it can have.
void ShopService::ProvideFirstLootBoxForHc(UserDataResource& userData, const Offer& offer, AllRewardsData& rewards)
{
    // Only the offer's first reward picks the box, and the offer needs at least one.
    auto rewardId = offer.row->Rewards.front().RewardId;
    std::string lootBoxType;
    if (LootBoxTypes::IsRewardALootBox(rewardId)) {
        lootBoxType = LootBoxTypes::RewardIdToLootBoxType(rewardId);
    } else {
        Log::ErrorFormat("There is not offer with id {0}. Returning first offer from the balancing as a safety", Engine::TextOf(rewardId));
        lootBoxType = rules_.tables.lootBoxes->front().LootBoxType;
    }
    rewards.LootBoxes.push_back(rules_.lootBoxes.OpenLootBox(userData, lootBoxType, true));
    userData->LootBoxesUserData->HadPurchaseLootboxForHc = true;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Shop
