#pragma once
#include "screens/shop/tiles/shop_offer_controller.h"
#include "screens/shop/tiles/shop_rv_extra_offer_controller.h"
#include "screens/shop/window/shop_group_controller_base.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::UI {

// Packs of coins, diamonds or chests. Some sections also offer a small extra for a video.
class RegularShopGroupController final : public ShopGroupControllerBase {
public:
    void Inject(UiFacade& ui, Shop::ShopFacade& shop, ViewPoolFacade& pools);
    Shop::ShopGroup Group() const override { return _group; }
    void Setup() override;

private:
    void PurchaseRegularOffer(Shop::ShopOfferFacade& offer);

    std::optional<ViewPoolHandler<ShopOfferController>> offers_;

    Shop::ShopGroup _group{};
    Engine::Handle<ShopOfferController> _offerTemplate;
    Engine::Handle<Engine::Object> _offersContainer;
    Engine::Handle<ShopRvExtraOfferController> _rvExtraOfferController;  // may be null

public:
    FIELDS_OF(ShopGroupControllerBase, RegularShopGroupController, _group, _offerTemplate, _offersContainer, _rvExtraOfferController)
};

}  // namespace Tarnwick::Pellaro::UI
