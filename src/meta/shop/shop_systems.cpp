/*
 * Keeps the shop's saved model up to date with the clock and the inventory. One system starts a
 * new day for limited offers, another records when special offers become unlocked, and a third
 * unlocks the shop itself. The first two correct saved times in Initialize and then run Tick at
 * once, so the model is current before the first regular tick. Changes are saved as they are made.
 */
#include "meta/shop/shop_systems.h"

#include "data/records/inventory/inventory_user_data.h"
#include "toolkit/collections/sequences.h"

#include <map>

namespace Tarnwick::Pellaro::Shop {

void ShopLimitedOffersSystem::Initialize()
{
    // A reset is due at the next midnight at the latest. Without this cap, a date saved while the
    // clock was days ahead would hold back new deals for days.
    if (model_.LimitedOffersResetTicks > NextMidnight()) {  // the clock was wrong
        model_.LimitedOffersResetTicks = NextMidnight();
        storage_.SaveData(ShopModel::SaveKey, model_);
    }
    Tick();
    // Compares the counts: with 5 saved ids but 4 daily offers to show, the deals are drawn again.
    if (std::ranges::count_if(offers_.Daily, &ShopDailyOfferFacade::CanShowInShop) == std::ssize(model_.CurrentDailyOfferIds)) return;
    DrawDailyOffers();  // the draw was made by a version of the game with other deals
}

void ShopLimitedOffersSystem::Tick()
{
    if (GetLeftTicks() < 1) RefreshLimitedOffers();
}

Engine::Ticks ShopLimitedOffersSystem::GetLeftTicks() const
{
    return time_.TicksUntil(model_.LimitedOffersResetTicks, Engine::ticksPerDay);
}

Engine::Ticks ShopLimitedOffersSystem::NextMidnight() const
{
    // The division drops the time of day: at 15:00 on day 10 it gives 10, plus one is day 11 at
    // 0:00. At midnight exactly, the result is the following midnight.
    return (time_.GetCurrentTicks() / Engine::ticksPerDay + 1) * Engine::ticksPerDay;
}

void ShopLimitedOffersSystem::RefreshLimitedOffers()
{
    // The new time is saved together with the draw below. The event comes last so that listeners
    // find the new limits and deals.
    model_.LimitedOffersResetTicks = NextMidnight();
    for (auto& offer : offers_.Regular) offer.ResetLimit();
    for (auto& offer : offers_.Daily) offer.ResetLimit();
    DrawDailyOffers();
    model_.OnLimitedOffersRefreshed.Fire();
}

void ShopLimitedOffersSystem::DrawDailyOffers()
{
    model_.CurrentDailyOfferIds.clear();
    DrawDailyOffers(ShopCostType::RewardVideo, settings_.VideoDailyRewardsToShow);
    DrawDailyOffers(ShopCostType::Sc, settings_.ScDailyRewardsToShow);
    DrawDailyOffers(ShopCostType::Hc, settings_.HcDailyRewardsToShow);
    storage_.SaveData(ShopModel::SaveKey, model_);
}

// Draws at most one offer per group. No group comes up again before all others have.
void ShopLimitedOffersSystem::DrawDailyOffers(ShopCostType cost, int count)
{
    std::map<std::string, std::vector<std::string>> groups;
    for (auto& offer : offers_.Daily)
        if (offer.IsEnabled() && offer.DefaultCost().Type() == cost) groups[offer.PackGroupId()].push_back(offer.Id());

    auto& shown = LatelyShownGroups(cost);
    std::vector<std::string> today;
    // Limited by the number of groups, because with fewer groups than wanted deals the loop could
    // not end.
    while (std::ssize(today) < std::min<std::ptrdiff_t>(count, std::ssize(groups))) {
        std::vector<std::string> others;
        for (auto& [group, ids] : groups)
            if (!std::ranges::count(shown, group)) others.push_back(group);
        if (others.empty()) {
            // A new cycle begins, but today's groups stay excluded. With groups A, B, C, a count
            // of 2 and A and B shown lately, C is drawn first, then the list becomes just C, and
            // the second deal comes from A or B.
            shown = today;
            continue;
        }
        today.push_back(GetRandom(others));
        shown.push_back(today.back());
        model_.CurrentDailyOfferIds.push_back(GetRandom(groups[today.back()]));
    }
}

std::vector<std::string>& ShopLimitedOffersSystem::LatelyShownGroups(ShopCostType cost)
{
    auto& all = model_.MapOfUsedPackIdsForCostType;
    auto found = std::ranges::find(all, cost, &ShopDailyPackGroupIds::CostType);
    // A cost type without an entry gets an empty one. The result refers into the model, so what
    // the draw adds to it is saved too.
    return (found == all.end() ? all.emplace_back(cost) : *found).Ids;
}

void ShopUnlockSpecialOffersSystem::Initialize()
{
    auto now = time_.GetCurrentDateTimeTicks();
    for (auto& unlocked : model_.SpecialUnlocksData) {
        if (unlocked.UnlockDateTimeTicks <= now) continue;
        unlocked.UnlockDateTimeTicks = now;  // the clock was wrong
        storage_.SaveData(ShopModel::SaveKey, model_);
    }
    Tick();
}

void ShopUnlockSpecialOffersSystem::Tick()
{
    for (auto& offer : offers_.Special) {
        // This answer alone decides: whenever it is true an entry is added and saved, so it has to
        // be false for offers that are already unlocked.
        if (!offer.CanBeUnlocked()) continue;
        model_.SpecialUnlocksData.push_back({offer.Id(), time_.GetCurrentDateTimeTicks()});
        storage_.SaveData(ShopModel::SaveKey, model_);
    }
}

void ShopObserveUnlockSystem::LookForKey()
{
    if (model_.IsShopUnlocked || inventory_.TryGetInventoryItem(BackendModel::Inventory::InventoryConstants::KeyRareId)->Amount() == 0)
        return;
    model_.IsShopUnlocked = true;
    storage_.SaveData(ShopModel::SaveKey, model_);
}

}  // namespace Tarnwick::Pellaro::Shop
