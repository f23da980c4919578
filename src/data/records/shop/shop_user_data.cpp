#include "data/records/shop/shop_user_data.h"

#include <algorithm>

namespace Tarnwick::BackendModel::Shop {

std::optional<ShopUserData> ShopUserData::CreateDiff(const ShopUserData& previous) const
{
    ShopUserData diff;
    auto& known = previous.SpecialOfferPurchasesData;
    for (auto& purchase : SpecialOfferPurchasesData)
        if (std::ranges::find(known, purchase) == known.end()) diff.SpecialOfferPurchasesData.push_back(purchase);
    if (diff.SpecialOfferPurchasesData.empty()) return std::nullopt;
    return diff;
}

}  // namespace Tarnwick::BackendModel::Shop
