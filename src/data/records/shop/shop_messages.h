// Backend functions of the shop.
#pragma once
#include "data/records/general/request_parameters.h"
#include "data/records/rewards/all_rewards_data.h"
#include "data/records/shop/shop_balancing.h"

namespace Tarnwick::BackendModel::Shop {

namespace ShopConstants {
inline constexpr char PurchaseOfferMethodName[] = "ShopPurchaseOffer";
}

struct PurchaseOfferParameters : RequestParameters {
    std::string OfferId;
    ShopCostType CostType{};
    ShopOfferType OfferType{};

    PurchaseOfferParameters() = default;
    PurchaseOfferParameters(std::string offerId, ShopCostType costType, ShopOfferType offerType)
        : OfferId(std::move(offerId)),
          CostType(costType),
          OfferType(offerType)
    {
    }
    FIELDS_OF(RequestParameters, PurchaseOfferParameters, OfferId, CostType, OfferType)
};
struct PurchaseOfferResponse {
    std::shared_ptr<Rewards::AllRewardsData> AllRewards;
    FIELDS(PurchaseOfferResponse, AllRewards)
};

}  // namespace Tarnwick::BackendModel::Shop

namespace Tarnwick::BackendModel {

namespace ShopConstants {
inline constexpr char TestCallWithData[] = "TestCallWithData";
}

struct GetShopDataParameters : RequestParameters {
    std::string ItemsCategoryToGet;

    explicit GetShopDataParameters(std::string itemsCategoryToGet = {}) : ItemsCategoryToGet(std::move(itemsCategoryToGet)) {}
    FIELDS_OF(RequestParameters, GetShopDataParameters, ItemsCategoryToGet)
};
struct WebShopData {
    std::string RewardId;
    int Amount = 0;
    std::string Currency;
    FIELDS(WebShopData, RewardId, Amount, Currency)
};

}  // namespace Tarnwick::BackendModel
