/*
 * Shows bundles for a limited time in two sections, one for special offers and one for an event.
 * Setup replaces all bundles with those that Offers returns, and OnUpdate repeats it when one has
 * run out. The event's section changes just the group and the source of the offers.
 */
#pragma once
#include "screens/shop/bundles/special_offer_controller.h"
#include "screens/shop/window/shop_group_controller_base.h"

namespace Tarnwick::Pellaro::UI {

// Bundles for a limited time, each available once. Expired ones disappear automatically.
class ShopSpecialOffersController : public ShopGroupControllerBase {
public:
    void Inject(UiFacade& ui, Shop::ShopFacade& shop, ViewPoolFacade& pools)
    {
        ShopGroupControllerBase::Inject(ui, shop);
        pools_ = &pools;
    }
    Shop::ShopGroup Group() const override { return Shop::ShopGroup::Special1; }
    void Setup() override;

    void OnUpdate() override;

private:
    // Setup gets its offers through this method, so an override is enough to fill the section from
    // elsewhere.
    virtual std::vector<Shop::ShopSpecialOfferFacade*> Offers() const { return shop_->GetSpecialOffers(); }
    void Add(Shop::ShopSpecialOfferFacade& offer);

    ViewPoolFacade* pools_ = nullptr;
    // The bundles now on show, which Setup gives back to `pools_` before it spawns others.
    std::vector<Engine::Handle<SpecialOfferController>> offers_;

public:
    FIELDS_OF(ShopGroupControllerBase, ShopSpecialOffersController)
};

// The same for an event.
class ShopEventOffersController final : public ShopSpecialOffersController {
public:
    Shop::ShopGroup Group() const override { return Shop::ShopGroup::Event; }

private:
    std::vector<Shop::ShopSpecialOfferFacade*> Offers() const override { return shop_->GetEventOffers(); }

public:
    FIELDS_OF(ShopSpecialOffersController, ShopEventOffersController)
};

}  // namespace Tarnwick::Pellaro::UI
