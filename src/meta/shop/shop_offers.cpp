/*
 * Fills the shop's five offer lists from the balancing tables, one list per table. The rows of a
 * table pass through Add in table order, so the offers keep that order. Regular rows are first
 * joined by id with the designers' settings, while the other tables are used as they are.
 */
#include "meta/shop/shop_offers.h"

#include "meta/game/catalogue.h"
#include "meta/shop/shop_tables.h"

namespace Tarnwick::Pellaro::Shop {

using namespace BackendModel::Shop;

namespace {
// The arguments are passed on as named variables, without std::forward, so the offer's constructor
// sees the caller's own objects and cannot move from them.
template <class Offers, class... Arguments> void Add(Offers& offers, Arguments&&... arguments)
{
    Engine::Guarded([&] { offers.emplace_back(arguments...); });  // a faulty offer must not stop the others
}
}  // namespace

ShopOffers::ShopOffers(const ShopSettings& settings, const BalancingFacade& balancing, const ShopModel& model, StorageFacade& storage,
                       const TimeFacade& time, const Inventory::InventoryFacade& inventory, Ads::IRewardedVideos& videos,
                       Tutorial::ITutorials& tutorials)
    : calendar_{model, Special, time, tutorials}
{
    const ShopPurses purses{inventory, videos};
    // The provider has a name so that its rows stay alive while the loop walks the join.
    auto regular = balancing.GetBalancing<ShopOffersBalancingProvider>();
    for (auto& [index, row, own] :
         JoinWithSettings(regular.Data(), settings.OffersCatalog, &ShopOfferBalancingData::Id, &ShopOfferSettings::Id, "offer with id"))
        Add(Regular, row, own, purses, storage);
    for (auto& row : balancing.GetBalancing<ShopAdvancedOfferBalancingProvider>()) Add(Advanced, row, purses, storage, time);
    for (auto& row : balancing.GetBalancing<ShopDailyOfferBalancingProvider>()) Add(Daily, row, purses, storage, model);
    // The calendar was given the Special list in the initializer list, before this loop adds
    // anything to it.
    for (auto& row : balancing.GetBalancing<ShopSpecialOffersBalancingProvider>()) Add(Special, row, purses, calendar_);
    for (auto& row : balancing.GetBalancing<ShopEventOffersBalancingProvider>()) Add(Event, row, purses, calendar_);
}

}  // namespace Tarnwick::Pellaro::Shop
