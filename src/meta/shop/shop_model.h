/*
 * Holds the state that the shop's parts share: what is saved on the device, the special offers
 * bought, and the events for purchases and refreshes. A loaded save is moved into this one live
 * model, so references to it and its events stay valid. A new saved field must be added to both
 * Setup and FIELDS_OF, or it is lost.
 */
#pragma once
#include "data/records/shop/shop_balancing.h"
#include "data/records/shop/shop_user_data.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::Shop {

using BackendModel::Shop::ShopCostType;
using BackendModel::Shop::ShopSpecialOfferUnlockData;
using BackendModel::Shop::SpecialOfferPurchaseData;
// Declared only, because headers of these offers include this one.
class ShopOfferFacade;
class ShopDailyOfferFacade;
class ShopAdvancedOfferFacade;
class ShopSpecialOfferFacade;

// The groups of daily offers that were shown lately. The others are drawn first.
struct ShopDailyPackGroupIds {
    ShopCostType CostType{};
    std::vector<std::string> Ids;
    FIELDS(ShopDailyPackGroupIds, CostType, Ids)
};

struct ShopModel : SaveDataBase, ISaveConsumer<ShopModel> {
    static constexpr auto SaveKey = "ShopModel";

    // Saved on this device
    bool IsShopUnlocked = false;
    Engine::Ticks LimitedOffersResetTicks = 0;  // when the next day begins
    std::vector<std::string> CurrentDailyOfferIds;
    std::vector<ShopDailyPackGroupIds> MapOfUsedPackIdsForCostType;
    // ShopSpecialOfferFacade::BeganAt takes the first entry with its id, so a second one for the
    // same offer would have no effect.
    std::vector<ShopSpecialOfferUnlockData> SpecialUnlocksData;

    // Absent from Setup and FIELDS_OF, so loading a save leaves it as it is.
    std::vector<SpecialOfferPurchaseData> SpecialPurchasesData;  // kept by the backend rules

    ObservableEvent<ShopOfferFacade> OnRegularShopOfferBought;
    ObservableEvent<ShopDailyOfferFacade> OnDailyShopOfferBought;
    ObservableEvent<ShopAdvancedOfferFacade, ShopCostType> OnAdvancedShopOfferBought;
    ObservableEvent<ShopSpecialOfferFacade> OnSpecialShopOfferBought;
    ObservableEvent<> OnLimitedOffersRefreshed;

    void Setup(ShopModel* loaded, ShopModel&) override
    {
        if (!loaded) return;
        IsShopUnlocked = loaded->IsShopUnlocked;
        LimitedOffersResetTicks = loaded->LimitedOffersResetTicks;
        // The lists are moved, so loaded must not be read for them afterwards.
        CurrentDailyOfferIds = std::move(loaded->CurrentDailyOfferIds);
        MapOfUsedPackIdsForCostType = std::move(loaded->MapOfUsedPackIdsForCostType);
        SpecialUnlocksData = std::move(loaded->SpecialUnlocksData);
    }
    FIELDS_OF(SaveDataBase, ShopModel, IsShopUnlocked, LimitedOffersResetTicks, CurrentDailyOfferIds, MapOfUsedPackIdsForCostType,
              SpecialUnlocksData)
};

}  // namespace Tarnwick::Pellaro::Shop
