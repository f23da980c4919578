#pragma once
#include "meta/game/time/time_facade.h"
#include "meta/shop/offers/shop_offer.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Shop {

// A chest with up to three ways to pay: normally with a key, otherwise with diamonds, or now and then with a video.
class ShopAdvancedOfferFacade final : public IShopOfferFacade {
public:
    ShopAdvancedOfferFacade(const BackendModel::Shop::ShopAdvancedOfferBalancingData& row, const ShopPurses& purses, StorageFacade& storage,
                            const TimeFacade& time);

    const std::optional<ShopCost>& AlternativeCost() const { return alternativeCost_; }
    const ShopCost& CurrentCost() const;              // the alternative one if it exists and the player can't pay the other
    const ShopCost* CostOf(ShopCostType type) const;  // null if it can't be paid like that

    // One video, then a pause
    bool CanWatchRewardVideo() const { return GetVideoRewardCooldownTicksLeft() < 0; }
    Engine::Ticks GetVideoRewardCooldownTicksLeft() const;  // negative when it is over
    void HandlePaid(const ShopCost& cost) override;

private:
    void BeginVideoCooldown();

    struct Save : SaveDataBase {
        Engine::Ticks LastVideoRewardProvidedTick = 0;
        FIELDS_OF(SaveDataBase, Save, LastVideoRewardProvidedTick)
    };

    std::optional<ShopCost> alternativeCost_;
    const ShopCost videoCost_;
    const Engine::Ticks videoCooldown_;
    StorageFacade& storage_;
    const TimeFacade& time_;
    Engine::Ticks lastVideo_ = 0;
};

}  // namespace Tarnwick::Pellaro::Shop
