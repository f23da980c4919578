// The shop: what is on sale, and buying it.
//
//     for (auto* offer : shop.GetOffers(ShopGroup::ScPacks)) ShowTile(offer->GetIcon(), offer->DefaultCost().GetPrice());
//
//     if (offer.IsSoldOut()) return ui.ShowTooltipText("Sold out.\nPlease come back tomorrow.");
//     if (!offer.DefaultCost().CanBeConsumed()) return PointTo(offer.DefaultCost().Type());
//     shop.PurchaseRegularOffer(offer).Forget();  // shows the rewards, or says that it has failed
#pragma once
#include "meta/economy/rewards/rewards_facade.h"
#include "meta/shop/shop_screens.h"
#include "meta/shop/shop_systems.h"

namespace Tarnwick::Pellaro::Shop {

class ShopFacade : public Engine::Kernel {
public:
    ShopFacade(Engine::Container& module, ShopModel& model, ShopOffers& offers, const ShopSettings& settings,
               ShopLimitedOffersSystem& limitedOffers, StorageFacade& storage, Backend::BackendFacade& backend,
               Rewards::RewardsFacade& rewards, Tutorial::ITutorials& tutorials, IShopScreens& screens);
    ~ShopFacade() override { EndTasks(); }

    bool IsShopUnlocked() const;        // once the player has had a golden key
    bool TryOpenShop(ShopGroup group);  // at this section; false if it is locked or another window must be answered first

    // What is on sale, in the order of each section
    std::vector<ShopOfferFacade*> GetOffers(ShopGroup group);
    ShopOfferFacade* GetExtraOffer(ShopGroup group);  // shown beside them; null in most sections
    std::vector<ShopAdvancedOfferFacade*> GetAdvancedOffers(ShopGroup group);
    std::vector<ShopDailyOfferFacade*> GetDailyOffers();      // today's
    std::vector<ShopSpecialOfferFacade*> GetSpecialOffers();  // each for a limited time
    std::vector<ShopSpecialOfferFacade*> GetEventOffers();

    // Buying, one thing at a time. Returns false if nothing was bought. The player is shown the rewards, or told that it has failed.
    Engine::Task<bool> PurchaseRegularOffer(ShopOfferFacade& offer);
    Engine::Task<bool> PurchaseDailyOffer(ShopDailyOfferFacade& offer);
    Engine::Task<bool> PurchaseAdvancedOffer(ShopAdvancedOfferFacade& offer, ShopCostType usedCostType);
    Engine::Task<bool> PurchaseSpecialOffer(ShopSpecialOfferFacade& offer);  // also of an event
    IReadOnlyObservableEvent<ShopOfferFacade>& OnRegularShopOfferBought() const { return model_.OnRegularShopOfferBought; }
    IReadOnlyObservableEvent<ShopDailyOfferFacade>& OnDailyShopOfferBought() const { return model_.OnDailyShopOfferBought; }
    IReadOnlyObservableEvent<ShopAdvancedOfferFacade, ShopCostType>& OnAdvancedShopOfferBought() const
    {
        return model_.OnAdvancedShopOfferBought;
    }
    IReadOnlyObservableEvent<ShopSpecialOfferFacade>& OnSpecialShopOfferBought() const { return model_.OnSpecialShopOfferBought; }

    // The daily offers, and all limits
    Engine::Ticks GetLimitedOffersLeftTicks() const { return limitedOffers_.GetLeftTicks(); }  // until the next ones
    void ForceRefreshDailyOffers() { limitedOffers_.RefreshLimitedOffers(); }
    bool IsFreeDailyOfferAvailable() const;  // an extra offer that costs nothing
    IReadOnlyObservableEvent<>& OnLimitedOffersRefreshed() const { return model_.OnLimitedOffersRefreshed; }

    // The templates that show a special offer, by their paths
    std::string GetSpecialOfferControllerTemplate(const ShopSpecialOfferFacade& offer) const;  // empty if none fits
    std::string GetSpecialOfferBackground(const ShopSpecialOfferFacade& offer) const;
    Engine::Sprite GetSpecialOfferMainIcon(const ShopSpecialOfferFacade& offer) const;  // empty for characters, which are shown themselves

private:
    Engine::Task<bool> PurchaseLimited(IShopLimitedOfferFacade& offer, BackendModel::Shop::ShopOfferType type);
    Engine::Task<bool> Purchase(IShopOfferFacade& offer, const ShopCost& cost, BackendModel::Shop::ShopOfferType type);

    ShopModel& model_;
    ShopOffers& offers_;
    const ShopSettings& settings_;
    ShopLimitedOffersSystem& limitedOffers_;
    Backend::BackendFacade& backend_;
    Rewards::RewardsFacade& rewards_;
    Tutorial::ITutorials& tutorials_;
    IShopScreens& screens_;
    bool isBuying_ = false;
};

}  // namespace Tarnwick::Pellaro::Shop
