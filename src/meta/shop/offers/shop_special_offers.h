// Bundles that are free, once, for a limited time.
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

// Unlocked by a lesson, or by the end of the previous special offer, and begins at that moment.
class ShopSpecialOfferFacade : public IShopOfferFacade {
public:
    ShopSpecialOfferFacade(const BackendModel::Shop::ShopSpecialOfferBalancingData& row, const ShopPurses& purses,
                           const ShopCalendar& calendar);

    const std::string& OfferLayout() const { return row_.OfferLayout; }
    float DisplayPromotionValue() const { return row_.DisplayPromotionValue; }  // 3 is shown as "3x value", 0 not at all

    bool CanShowInShop() const;  // and can be bought
    Engine::Ticks GetTicksLeft() const;

    bool CanBeUnlocked() const;  // for the shop, which then saves when it was unlocked

protected:
    bool IsUnlockConditionMet() const;
    virtual std::optional<Engine::Ticks> BeganAt() const;
    virtual bool IsAlreadyBought() const;

    const ShopCalendar& calendar_;

private:
    const ShopSpecialOfferFacade* Previous() const;  // which must end first
    bool IsOver() const { return BeganAt() && GetTicksLeft() <= 0; }

    const BackendModel::Shop::ShopSpecialOfferBalancingData row_;
    std::optional<Tutorial::TutorialId> lesson_;
};

// Begins on a date instead, if its condition is met, and can come back.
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
