// Purchases of the shop's offers. Only the client knows whether an offer is on sale at the moment.
#pragma once
#include "backend_rules/player_state/player_store.h"
#include "data/records/general/backend_response.h"
#include "data/records/shop/shop_messages.h"

namespace Tarnwick::Pellaro::BackendLogic {
class BackendRules;
}
namespace Tarnwick::Pellaro::BackendLogic::Shop {

class ShopService {
public:
    explicit ShopService(BackendRules& rules);

    Backend::BackendResponse<BackendModel::Shop::PurchaseOfferResponse>
    PurchaseOffer(const BackendModel::Shop::PurchaseOfferParameters& parameters);

private:
    struct Price {
        BackendModel::Shop::ShopCostType kind;
        int amount;
    };
    struct Offer {
        const BackendModel::Shop::IShopOfferBalancingData* row;
        std::vector<Price> prices;  // the player pays one of them
    };

    std::optional<Offer> FindOffer(BackendModel::Shop::ShopOfferType type, const std::string& id) const;
    bool TryConsumeCost(UserDataResource& userData, const Offer& offer, BackendModel::Shop::ShopCostType kind) const;
    void ProvideFirstLootBoxForHc(UserDataResource& userData, const Offer& offer, BackendModel::Rewards::AllRewardsData& rewards);

    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Shop
