// The special offers that the player has bought.
#pragma once
#include "data/records/general/date_time_ticks.h"

#include <optional>
#include <string>
#include <vector>

namespace Tarnwick::BackendModel::Shop {

struct SpecialOfferPurchaseData {
    std::string Id;  // of the offer
    std::optional<DateTimeTicks> PurchaseDateTimeTicks;

    bool operator==(const SpecialOfferPurchaseData&) const = default;
    FIELDS(SpecialOfferPurchaseData, Id, PurchaseDateTimeTicks)
};

struct ShopUserData {
    std::vector<SpecialOfferPurchaseData> SpecialOfferPurchasesData;

    std::optional<ShopUserData> CreateDiff(const ShopUserData& previous) const;
    FIELDS(ShopUserData, SpecialOfferPurchasesData)
};

}  // namespace Tarnwick::BackendModel::Shop
