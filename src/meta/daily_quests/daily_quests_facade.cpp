/*
 * Lists the player's quests, claims rewards for completed ones and asks the backend for a refill,
 * in return for a video or hard currency. The quests live in the shared model, while availability
 * and prices are worked out at each call from the clock, the settings and the inventory. Claim and
 * refill are coroutines that check the same flag before they start. A claim changes the model only
 * after the backend has agreed; a refill leaves the quest list alone and just reports whether it
 * succeeded.
 */
#include "meta/daily_quests/daily_quests_facade.h"

#include "data/records/daily_quests/daily_quests_helper.h"
#include "data/records/daily_quests/daily_quests_messages.h"
#include "data/records/general/game_constants.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/balancing/table_check.h"
#include "meta/tournament/unlocks.h"

namespace Tarnwick::Pellaro::DailyQuests {

using namespace BackendModel::DailyQuests;
using Backend::BackendCallLockUiType;
using BackendModel::Inventory::InventoryConstants::HardCurrencyId;

void DailyQuestsBalancingProvider::Check(TableCheck& check) const
{
    check.Expect(!Data().empty(), "Provided data is empty");
    for (auto& row : *this) {
        // With a goal of 0, a quest would count as completed at once, because IsCompleted compares
        // progress >= goal.
        check.Expect(row.Goal > 0, "Data.Goal is not a positive value");
        check.Expect(row.Difficulty != DailyQuestDifficulty::None, "Data.Difficulty is None");
        check.Expect(row.Type != DailyQuestType::None, "Data.Type is None");
    }
}

DailyQuestsFacade::DailyQuestsFacade(Engine::Container& module, DailyQuestsModel& model, Backend::BackendFacade& backend,
                                     const TimeFacade& time, const BalancingFacade& balancing, const Inventory::InventoryFacade& inventory,
                                     Rewards::RewardsFacade& rewards, const Tournament::TournamentFacade& tournaments,
                                     Tutorial::ITutorials& tutorials, Ads::IRewardedVideos& videos)
    : Kernel(module),
      model_(model),
      backend_(backend),
      time_(time),
      settings_(balancing.GetBalancing<DailyQuestsSettingsProvider>()),
      inventory_(inventory),
      rewards_(rewards),
      tournaments_(tournaments),
      tutorials_(tutorials),
      videos_(videos)
{
}

bool DailyQuestsFacade::AreQuestsUnlocked() const
{
    return Tournament::IsUnlocked(tournaments_.PlayedTournaments(), BackendModel::GameConstants::TournamentsCountToUnlockQuests,
                                  tutorials_);
}

std::vector<DailyQuest> DailyQuestsFacade::GetCurrentlyAvailableQuests() const
{
    std::vector<DailyQuest> quests;
    auto now = time_.GetCurrentTicks();
    // Two passes put the unfinished quests before the completed ones and keep the model's order
    // within each group: A (done), B, C (done), D becomes B, D, A, C.
    for (bool isCompleted : {false, true})
        std::ranges::copy_if(model_.AllQuests, std::back_inserter(quests),
                             [=](auto& quest) { return quest->IsOpen(now) && quest->IsCompleted() == isCompleted; });
    return quests;
}

bool DailyQuestsFacade::HasQuestToClaim() const { return std::ranges::any_of(model_.AllQuests, &DailyQuestFacade::IsCompleted); }

// Takes the quest by value: the coroutine's own pointer keeps it alive across the wait and after
// it has left the model.
Engine::Task<std::optional<std::vector<Rewards::RewardResult>>> DailyQuestsFacade::ClaimQuestAsync(DailyQuest quest)
{
    auto& held = model_.AllQuests;
    // Refuses while the flag is set, which a refill checks too, and for a quest that is unfinished
    // or no longer held.
    if (isCalling_ || !quest->IsCompleted() || std::ranges::find(held, quest) == held.end()) co_return std::nullopt;
    Inventory::Ongoing claiming(isCalling_);
    auto answer = co_await backend_.CallMethod<DailyQuestClaimResponse>(
        DailyQuestsConstants::DailyQuestClaimMethodName, DailyQuestClaimParameters(quest->Id()), BackendCallLockUiType::Visible);
    // Nothing has changed yet, so after an error the quest is still there to be claimed again.
    if (answer.IsError) co_return std::nullopt;
    // Searches again by value, since the list may have changed during the wait. The quest goes
    // before the events fire, so listeners no longer find it in the list.
    std::erase(held, quest);
    auto results = rewards_.ProvideAllRewards(*answer.Data->RewardsData, Rewards::RewardSources::Quest, Rewards::AccrualType::Earned);
    Engine::Guarded([&] { model_.OnQuestClaimed.Fire(quest); });
    Engine::Guarded([&] { model_.OnQuestsChanged.Fire(); });
    co_return results;
}

Engine::Ticks DailyQuestsFacade::GetLeftTicksToNextRefill() const
{
    auto now = time_.GetCurrentTicks();
    // The helper's result is a point in time; subtracting now makes it a duration.
    return DailyQuestHelper::CalculateQuestUnlockTicks(settings_->NewQuestInHours, 0, now) - now;
}

Inventory::Price DailyQuestsFacade::GetRefillPrice() const
{
    // QuestRefillWithRvHcAmount applies while the day's ad refill is still open,
    // QuestRefillHcAmount once it is used.
    return inventory_.TryGetInventoryItem(HardCurrencyId)
        ->ConstructPrice(IsAdRefillAvailable() ? settings_->QuestRefillWithRvHcAmount : settings_->QuestRefillHcAmount);
}

// Completed quests take up room until they are claimed, but quests that are not open yet don't:
// with a maximum of 3, two open quests and one still locked leave room for one.
bool DailyQuestsFacade::HasRoom() const { return std::ssize(GetCurrentlyAvailableQuests()) < MaxQuestsAmount(); }
bool DailyQuestsFacade::IsHcRefillAvailable() const { return HasRoom() && inventory_.CanBuy(GetRefillPrice()); }
bool DailyQuestsFacade::IsAdRefillAvailable() const
{
    // Looks at the time of the last refill alone; whether there is room is a separate question.
    return !DailyQuestsHelper::WasRefillToday(model_.LastUserRefillTicks, time_.GetCurrentTicks());
}

Engine::Task<bool> DailyQuestsFacade::TryRefillQuestsAsync(bool forVideo)
{
    if (isCalling_) co_return false;
    Inventory::Ongoing refilling(isCalling_);
    // The backend is checked before the video starts, so that the player doesn't watch one for a
    // refill that can't be requested. A paid refill skips both steps.
    if (forVideo && (!Inventory::CanReach(backend_) || !co_await videos_.TryPlayRewardedVideoAsync("rv_daily_quests_refill", true)))
        co_return false;
    // The price is read before the call, because it depends on LastUserRefillTicks, which a refill
    // may change. A video refill costs 0.
    Inventory::SpentAmount spent(inventory_.TryGetInventoryItem(HardCurrencyId)->Quantity(), forVideo ? 0 : GetRefillPrice().Amount,
                                 "quests_refill");
    auto answer = co_await backend_.CallMethod<DailyQuestRefillResponse>(
        DailyQuestsConstants::DailyQuestRefillMethodName, DailyQuestRefillParameters(forVideo), BackendCallLockUiType::Visible);
    co_return Inventory::Succeeded(answer, backend_);
}

}  // namespace Tarnwick::Pellaro::DailyQuests
