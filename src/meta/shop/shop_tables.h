/*
 * Describes the shop's balancing tables as types: a provider joins a row type, the key of its
 * table and the rules for its rows. Code asks the BalancingFacade for a table by provider type, as
 * ShopOffers does, and then walks the rows.
 */
#pragma once
#include "data/records/shop/shop_balancing.h"
#include "meta/game/balancing/balancing_provider.h"

namespace Tarnwick::Pellaro::Shop {

struct ShopOffersBalancingProvider : BalancingProviderBase<BackendModel::Shop::ShopOfferBalancingData> {
    // The spelling is part of the key. Whatever finds a table by it needs the exact same string,
    // so it must not be changed here alone.
    static constexpr std::string_view Key = "ShopOffersBalancning";
    // Declared per provider because the rules differ by row type. A provider can do without it, as
    // TournamentBalancingProvider does.
    void Check(TableCheck& check) const;
};
struct ShopAdvancedOfferBalancingProvider : BalancingProviderBase<BackendModel::Shop::ShopAdvancedOfferBalancingData> {
    static constexpr std::string_view Key = "ShopAdvancedOffersBalancning";
    void Check(TableCheck& check) const;
};
struct ShopDailyOfferBalancingProvider : BalancingProviderBase<BackendModel::Shop::ShopDailyOfferBalancingData> {
    static constexpr std::string_view Key = "ShopDailyOffersBalancning";
    void Check(TableCheck& check) const;
};
struct ShopSpecialOffersBalancingProvider : BalancingProviderBase<BackendModel::Shop::ShopSpecialOfferBalancingData> {
    static constexpr std::string_view Key = "ShopSpecialOffersBalancning";
    void Check(TableCheck& check) const;
};
struct ShopEventOffersBalancingProvider : BalancingProviderBase<BackendModel::Shop::ShopEventOfferBalancingData> {
    static constexpr std::string_view Key = "ShopEventOffersBalancning";
    void Check(TableCheck& check) const;
};

}  // namespace Tarnwick::Pellaro::Shop
