// Purchases of the shop's offers.
#pragma once
#include "backend_rules/calls/backend_response.h"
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
    BackendRules& rules_;
};

}  // namespace Tarnwick::Pellaro::BackendLogic::Shop
