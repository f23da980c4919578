#pragma once
#include "meta/game/backend_record.h"
#include "meta/shop/shop_offers.h"

namespace Tarnwick::Pellaro::Shop {

// At the beginning of each day, resets the limits of offers and draws new deals.
class ShopLimitedOffersSystem : public Engine::IInitializable, public Engine::ITickable {
public:
    ShopLimitedOffersSystem(ShopModel& model, ShopOffers& offers, const ShopSettings& settings, const TimeFacade& time,
                            StorageFacade& storage)
        : model_(model),
          offers_(offers),
          settings_(settings),
          time_(time),
          storage_(storage)
    {
    }
    void Initialize() override;
    void Tick() override;

    Engine::Ticks GetLeftTicks() const;  // until the next day
    void RefreshLimitedOffers();

private:
    Engine::Ticks NextMidnight() const;
    void DrawDailyOffers();
    void DrawDailyOffers(ShopCostType cost, int count);
    std::vector<std::string>& LatelyShownGroups(ShopCostType cost);

    ShopModel& model_;
    ShopOffers& offers_;
    const ShopSettings& settings_;
    const TimeFacade& time_;
    StorageFacade& storage_;
};

// Unlocks special offers as soon as their conditions are met.
class ShopUnlockSpecialOffersSystem : public Engine::IInitializable, public Engine::ITickable {
public:
    ShopUnlockSpecialOffersSystem(ShopModel& model, const ShopOffers& offers, const TimeFacade& time, StorageFacade& storage)
        : model_(model),
          offers_(offers),
          time_(time),
          storage_(storage)
    {
    }
    void Initialize() override;
    void Tick() override;

private:
    ShopModel& model_;
    const ShopOffers& offers_;
    const TimeFacade& time_;
    StorageFacade& storage_;
};

// Unlocks the shop when the player gets a first golden key. It stays unlocked when the key is spent.
class ShopObserveUnlockSystem : public Engine::IInitializable {
public:
    ShopObserveUnlockSystem(ShopModel& model, const Inventory::InventoryFacade& inventory, StorageFacade& storage)
        : model_(model),
          inventory_(inventory),
          storage_(storage)
    {
    }
    void Initialize() override { inventory_.OnChanged().Subscribe({this, &ShopObserveUnlockSystem::LookForKey}, withCall); }

private:
    void LookForKey();

    ShopModel& model_;
    const Inventory::InventoryFacade& inventory_;
    StorageFacade& storage_;
};

class ShopHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::ShopUserData> {
public:
    ShopHandleBackendDataSystem(Backend::BackendFacade& backend, ShopModel& model) : BackendRecordSystem(backend), model_(model) {}

private:
    void Take(const Data&) override { model_.SpecialPurchasesData = Whole().SpecialOfferPurchasesData; }

    ShopModel& model_;
};

}  // namespace Tarnwick::Pellaro::Shop
