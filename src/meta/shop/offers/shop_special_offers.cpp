/*
 * Works out when a special or event offer began, how long it still runs and whether it can be
 * shown. This is derived anew on each call from the calendar's lists, lessons and clock, so the
 * offers keep no progress themselves. Event offers replace only the start and the purchase check,
 * which the base methods reach through virtual calls.
 */
#include "meta/shop/offers/shop_special_offers.h"

#include <algorithm>

namespace Tarnwick::Pellaro::Shop {

using Game::GameConditionId;
using Tutorial::TutorialId;

ShopSpecialOfferFacade::ShopSpecialOfferFacade(const BackendModel::Shop::ShopSpecialOfferBalancingData& row, const ShopPurses& purses,
                                               const ShopCalendar& calendar)
    : IShopOfferFacade(row, purses),
      calendar_(calendar),
      row_(row)
{
    if (row_.StartConditionId != GameConditionId::TutorialFinished) return;
    lesson_ = Engine::EnumeratorFrom<TutorialId>(row_.StartConditionParameter);
    if (!lesson_) Halvene::Log::Error("Given parameter is not a valid id: " + row_.StartConditionParameter);
}

bool ShopSpecialOfferFacade::CanShowInShop() const
{
    auto& lessons = calendar_.tutorials;
    return IsEnabled() && lessons.IsTutorialCompleted(TutorialId::ShopUnlock) && lessons.IsTutorialCompleted(TutorialId::OpenChest) &&
           GetTicksLeft() > 0 && !IsAlreadyBought();
}

Engine::Ticks ShopSpecialOfferFacade::GetTicksLeft() const
{
    auto began = BeganAt();
    auto duration = Engine::ticksPerHour * row_.DurationHours;
    // An offer that hasn't begun also has 0 ticks left, which is why IsOver asks for BeganAt as
    // well.
    return began ? calendar_.time.TicksUntil(*began + duration, duration) : 0;
}

bool ShopSpecialOfferFacade::CanBeUnlocked() const
{
    if (BeganAt() || !IsUnlockConditionMet()) return false;
    auto* previous = Previous();
    // Buying the previous offer meets the unlock condition, but its time must run out too before
    // this one is unlocked.
    return !previous || previous->IsOver();  // even if it has been bought
}

bool ShopSpecialOfferFacade::IsUnlockConditionMet() const
{
    if (auto* previous = Previous()) return previous->IsAlreadyBought() || previous->IsOver();
    return lesson_ && calendar_.tutorials.IsTutorialCompleted(*lesson_);
}

std::optional<Engine::Ticks> ShopSpecialOfferFacade::BeganAt() const
{
    auto& unlocked = calendar_.model.SpecialUnlocksData;
    auto found = std::ranges::find(unlocked, Id(), &ShopSpecialOfferUnlockData::Id);
    if (found == unlocked.end()) return std::nullopt;
    // An entry without a date still counts as begun, so the offer can't be unlocked a second time.
    return found->UnlockDateTimeTicks.value_or(BackendModel::DateTimeTicks()).Ticks;
}

bool ShopSpecialOfferFacade::IsAlreadyBought() const
{
    return std::ranges::count(calendar_.model.SpecialPurchasesData, Id(), &SpecialOfferPurchaseData::Id) > 0;
}

const ShopSpecialOfferFacade* ShopSpecialOfferFacade::Previous() const
{
    if (row_.StartConditionId != GameConditionId::ShopSpecialOfferFinished) return nullptr;
    auto found = std::ranges::find(calendar_.specialOffers, row_.StartConditionParameter, &ShopSpecialOfferFacade::Id);
    // For an unknown id this is null, and since lesson_ is empty with this condition, the offer
    // stays locked.
    return found == calendar_.specialOffers.end() ? nullptr : &*found;
}

std::optional<Engine::Ticks> ShopEventOfferFacade::BeganAt() const
{
    if (!start_ || start_->Ticks > calendar_.time.GetCurrentTicks() || !IsUnlockConditionMet()) return std::nullopt;
    // The time runs from the date even if the condition is met later: a 48-hour event reached
    // after 10 hours has 38 left.
    return start_->Ticks;
}

bool ShopEventOfferFacade::IsAlreadyBought() const
{
    return std::ranges::any_of(calendar_.model.SpecialPurchasesData, [this](auto& purchase) {
        return purchase.Id == Id() && purchase.PurchaseDateTimeTicks >= start_;  // earlier runs of the event don't count
    });
}

}  // namespace Tarnwick::Pellaro::Shop
