/*
 * Declares the tile of a daily deal, which keeps a pointer to its offer and a buy action for
 * clicks. Both come from Setup, which must run before Offer is called or the tile is clicked,
 * since neither is checked.
 */
#pragma once
#include "engine/canvas/graphics/image.h"
#include "meta/shop/offers/shop_limited_offers.h"
#include "screens/rewards/reward_slot.h"
#include "screens/shop/tiles/shop_offer_cost_controller.h"

namespace Tarnwick::Pellaro::UI {

// One of today's deals: the reward, its amount and the price.
class ShopDailyOfferController final : public Engine::Component {
public:
    using Buy = Engine::Action<void(Shop::ShopDailyOfferFacade&)>;
    void Setup(Shop::ShopDailyOfferFacade& offer, Buy buy);
    const Shop::ShopDailyOfferFacade& Offer() const { return *offer_; }

    void OnCreated() override;

private:
    // Also runs for a sold-out deal, so the action has to deal with that.
    void HandleClick() { buy_(*offer_); }

    Shop::ShopDailyOfferFacade* offer_ = nullptr;
    Buy buy_;

    Engine::Handle<Halvene::UI::Label> _title;
    Engine::Handle<RewardSlot> _rewardHolder;
    Engine::Handle<Engine::Object> _shineParticles;
    Engine::Handle<ShopOfferCostController> _costController;
    // Defaults for the two holder scales; as they are listed in FIELDS, a template can set its
    // own.
    float _defaultRewardHolderScale = 1.9f;
    float _characterRewardHolderScale = 2.45f;

public:
    FIELDS(ShopDailyOfferController, _title, _rewardHolder, _shineParticles, _costController, _defaultRewardHolderScale,
           _characterRewardHolderScale)
};

}  // namespace Tarnwick::Pellaro::UI
