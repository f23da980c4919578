/*
 * Shows the daily deals as pooled tiles beside a timer: Inject prepares the pool, Setup refills
 * it, and a tile's tap arrives in PurchaseOffer.
 */
#pragma once
#include "screens/common/views/timer_view.h"
#include "screens/shop/tiles/shop_daily_offer_controller.h"
#include "screens/shop/window/shop_group_controller_base.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// Today's deals, and the time that is left for them.
class ShopDailyOffersGroupController final : public ShopGroupControllerBase {
public:
    // Hides the base's Inject, which on its own would leave `offers_` without a value.
    void Inject(UiFacade& ui, Shop::ShopFacade& shop, ViewPoolFacade& pools);
    Shop::ShopGroup Group() const override { return Shop::ShopGroup::DailyDeals; }
    void Setup() override;

private:
    void PurchaseOffer(Shop::ShopDailyOfferFacade& offer);

    // Has no value until Inject, since it needs the pools, the template and the container.
    std::optional<ViewPoolHandler<ShopDailyOfferController>> offers_;

    Engine::Handle<ShopDailyOfferController> _offerTemplate;
    Engine::Handle<Engine::Object> _offersContainer;
    Engine::Handle<TimerView> _timerView;

public:
    FIELDS_OF(ShopGroupControllerBase, ShopDailyOffersGroupController, _offerTemplate, _offersContainer, _timerView)
};

}  // namespace Tarnwick::Pellaro::UI
