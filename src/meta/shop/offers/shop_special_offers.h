// Bundles that can be had for nothing, once, for a while.
#pragma once
#include "meta/game/time/time_facade.h"
#include "meta/game/tutorials.h"
#include "meta/shop/offers/shop_offer.h"
#include "meta/shop/shop_model.h"

#include <deque>

namespace Tarnwick::Pellaro::Shop {

class ShopSpecialOfferFacade;

// What they depend on.
struct ShopCalendar {
    const ShopModel& model;
    const std::deque<ShopSpecialOfferFacade>& specialOffers;
    const TimeFacade& time;
    Tutorial::ITutorials& tutorials;
};

// It is unlocked after a lesson, or when an earlier one has ended, and begins in that moment.
class ShopSpecialOfferFacade : public IShopOfferFacade {
public:
    ShopSpecialOfferFacade(const BackendModel::Shop::ShopSpecialOfferBalancingData& row, const ShopPurses& purses,
                           const ShopCalendar& calendar);

    const std::string& OfferLayout() const { return row_.OfferLayout; }
    float DisplayPromotionValue() const { return row_.DisplayPromotionValue; }  // so many times its worth; 0: says nothing

    bool CanShowInShop() const;  // and be bought
    Engine::Ticks GetTicksLeft() const;

    bool CanBeUnlocked() const;  // for the shop, which then remembers when

protected:
    bool IsUnlockConditionMet() const;
    virtual std::optional<Engine::Ticks> BeganAt() const;
    virtual bool IsAlreadyBought() const;

    const ShopCalendar& calendar_;

private:
    const ShopSpecialOfferFacade* Previous() const;  // which must end before
    bool IsOver() const { return BeganAt() && GetTicksLeft() <= 0; }

    const BackendModel::Shop::ShopSpecialOfferBalancingData row_;
    std::optional<Tutorial::TutorialId> lesson_;
};

// It begins on a date instead, and can come again.
class ShopEventOfferFacade final : public ShopSpecialOfferFacade {
public:
    ShopEventOfferFacade(const BackendModel::Shop::ShopEventOfferBalancingData& row, const ShopPurses& purses, const ShopCalendar& calendar)
        : ShopSpecialOfferFacade(row, purses, calendar),
          start_(row.StartDateTime)
    {
    }

private:
    std::optional<Engine::Ticks> BeganAt() const override;
    bool IsAlreadyBought() const override;

    const std::optional<BackendModel::DateTimeTicks> start_;
};

}  // namespace Tarnwick::Pellaro::Shop
