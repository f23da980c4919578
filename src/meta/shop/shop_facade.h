// The shop: what is on sale, and buying it.
//
//     for (auto* offer : shop.GetOffers(ShopGroup::ScPacks)) ShowTile(offer->GetIcon(), offer->DefaultCost().GetPrice());
//
//     if (offer.IsSoldOut()) return ui.ShowTooltipText("Sold out.\nPlease come back tomorrow.");
//     if (!offer.DefaultCost().CanBeConsumed()) return PointTo(offer.DefaultCost().Type());
//     shop.PurchaseRegularOffer(offer).Forget();  // shows what he has got, or says that it has failed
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

    bool IsShopUnlocked() const;        // once the player had a golden key
    bool TryOpenShop(ShopGroup group);  // at this section; false while it is locked or another window must be answered first

    // What is on sale, in the order of its section
    std::vector<ShopOfferFacade*> GetOffers(ShopGroup group);
    ShopOfferFacade* GetExtraOffer(ShopGroup group);  // which stands beside them; none in most sections
    std::vector<ShopAdvancedOfferFacade*> GetAdvancedOffers(ShopGroup group);
    std::vector<ShopDailyOfferFacade*> GetDailyOffers();      // of today
    std::vector<ShopSpecialOfferFacade*> GetSpecialOffers();  // each for a while
    std::vector<ShopSpecialOfferFacade*> GetEventOffers();

    // Buying, one thing at a time: false when nothing was bought. The player is told why a rule has refused, and sees what he has got.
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
    bool IsFreeDailyOfferAvailable() const;  // beside a section's other offers
    IReadOnlyObservableEvent<>& OnLimitedOffersRefreshed() const { return model_.OnLimitedOffersRefreshed; }

    // The templates that show a special offer, by their paths
    std::string GetSpecialOfferControllerTemplate(const ShopSpecialOfferFacade& offer) const;  // none fits: an empty one
    std::string GetSpecialOfferBackground(const ShopSpecialOfferFacade& offer) const;
    Engine::Sprite GetSpecialOfferMainIcon(const ShopSpecialOfferFacade& offer) const;  // none: a character stands for itself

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
