/*
 * Counts down how often an offer can still be bought today and keeps that number in storage under
 * a key of its own. The base class restores, saves and publishes the count, while the derived
 * offers choose the key and read the maximum from their row.
 */
#include "meta/shop/offers/shop_limited_offers.h"

#include "data/records/rewards/reward_id.h"
#include "toolkit/observable/set_safely.h"

namespace Tarnwick::Pellaro::Shop {

using namespace BackendModel::Shop;

IShopLimitedOfferFacade::IShopLimitedOfferFacade(const IShopOfferBalancingData& row, const ShopPurses& purses, std::optional<int> perDayMax,
                                                 std::string saveKey, StorageFacade& storage)
    : IShopOfferFacade(row, purses),
      perDayMax_(perDayMax),
      saveKey_(std::move(saveKey)),
      storage_(storage),
      leftToday_(PerDayMax())
{
    // The maximum may have changed since the save: with a saved 4 and a maximum that is now 3, 3
    // are left.
    if (auto saved = storage_.GetData<Save>(saveKey_)) leftToday_.SetValue(std::clamp(saved->LeftToday, 0, PerDayMax()));
}

void IShopLimitedOfferFacade::SetLeftToday(int count)
{
    // Without a maximum the count stays at 0, so the -1 from HandleProvide ends here and nothing
    // is saved.
    if (count < 0 || count == leftToday_.Value()) return;
    Save save;
    save.LeftToday = count;
    storage_.SaveData(saveKey_, save);
    SetSafely(leftToday_, count);
}

ShopOfferFacade::ShopOfferFacade(const ShopOfferBalancingData& row, const ShopOfferSettings& settings, const ShopPurses& purses,
                                 StorageFacade& storage)
    : IShopLimitedOfferFacade(row, purses, row.PerDayMax > 0 ? std::optional(row.PerDayMax) : std::nullopt, "Shop/Regular/" + row.Id,
                              storage),
      isExtra_(row.IsRvExtra),
      settings_(settings)
{
}

// A maximum of 0 or less means sold out from the start here, whereas a regular offer with 0 has no
// limit.
ShopDailyOfferFacade::ShopDailyOfferFacade(const ShopDailyOfferBalancingData& row, const ShopPurses& purses, StorageFacade& storage,
                                           const ShopModel& model)
    : IShopLimitedOfferFacade(row, purses, std::max(row.PerDayMax, 0), "Shop/Daily/" + row.Id, storage),
      packGroupId_(row.PackGroupId),
      model_(model)
{
}

bool ShopDailyOfferFacade::CanShowInShop() const { return std::ranges::count(model_.CurrentDailyOfferIds, Id()) > 0; }

bool ShopDailyOfferFacade::HasCharacterReward() const
{
    return std::ranges::any_of(Rewards(), &BackendModel::Rewards::RewardIdExtensions::IsCharacterReward, &RewardData::RewardId);
}

}  // namespace Tarnwick::Pellaro::Shop
