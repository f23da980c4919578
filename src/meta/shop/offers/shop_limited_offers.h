// Offers that can be bought a certain number of times a day.
#pragma once
#include "meta/shop/offers/shop_offer.h"
#include "meta/shop/shop_model.h"
#include "meta/shop/shop_settings.h"
#include "toolkit/observable/observable_property.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Shop {

class IShopLimitedOfferFacade : public IShopOfferFacade {
public:
    bool IsSoldOut() const { return perDayMax_ && ToDayLeft().Value() == 0; }
    int PerDayMax() const { return perDayMax_.value_or(0); }
    IReadOnlyObservableProperty<int>& ToDayLeft() const { return leftToday_; }

    // The shop calls these when the offer has been bought and when a new day begins.
    void HandleProvide() { SetLeftToday(ToDayLeft().Value() - 1); }
    void ResetLimit() { SetLeftToday(PerDayMax()); }

protected:
    // Without a maximum it is never sold out.
    IShopLimitedOfferFacade(const IShopOfferBalancingData& row, const ShopPurses& purses, std::optional<int> perDayMax, std::string saveKey,
                            StorageFacade& storage);

private:
    struct Save : SaveDataBase {
        int LeftToday = 0;
        FIELDS_OF(SaveDataBase, Save, LeftToday)
    };
    void SetLeftToday(int count);

    const std::optional<int> perDayMax_;
    const std::string saveKey_;
    StorageFacade& storage_;
    ObservableProperty<int> leftToday_;
};

// A pack of coins, diamonds or cards, which is always on sale.
class ShopOfferFacade final : public IShopLimitedOfferFacade {
public:
    ShopOfferFacade(const BackendModel::Shop::ShopOfferBalancingData& row, const ShopOfferSettings& settings, const ShopPurses& purses,
                    StorageFacade& storage);

    bool IsExtraOffer() const { return isExtra_; }  // shown beside its section's other offers, for a video
    const Engine::Sprite& GetIcon() const { return settings_.Icon; }
    const Engine::Sprite& Background() const { return settings_.Background; }

private:
    const bool isExtra_;
    const ShopOfferSettings& settings_;
};

// One of the many deals, of which a few are drawn each day.
class ShopDailyOfferFacade final : public IShopLimitedOfferFacade {
public:
    ShopDailyOfferFacade(const BackendModel::Shop::ShopDailyOfferBalancingData& row, const ShopPurses& purses, StorageFacade& storage,
                         const ShopModel& model);

    bool CanShowInShop() const;  // today
    bool HasCharacterReward() const;
    const std::string& PackGroupId() const { return packGroupId_; }  // at most one offer of a group is shown

private:
    const std::string packGroupId_;
    const ShopModel& model_;
};

}  // namespace Tarnwick::Pellaro::Shop
