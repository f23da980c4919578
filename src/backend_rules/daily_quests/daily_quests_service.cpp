/*
 * Keeps the player's list of quests filled, adds progress to the open ones and pays out the
 * finished ones. Claim and Refill open the player's data through ReadAndWriteUserData and do their
 * work in ClaimQuest and RefillQuests, while the hooks and the progress methods change data that
 * their caller already has open. Whether a quest waits is not stored as a flag: it waits while its
 * unlock time lies in the future, so an unlock time of 0 means open. New quests come from
 * DefineNewQuestForUser, and GetUnlockTicks places a later one behind those that already wait.
 */
#include "backend_rules/daily_quests/daily_quests_service.h"

#include "backend_rules/backend_rules.h"
#include "backend_rules/calls/logged_failure.h"
#include "backend_rules/daily_quests/quest_draw.h"
#include "backend_rules/daily_quests/quest_progress.h"
#include "data/records/daily_quests/daily_quests_helper.h"
#include "data/records/general/game_constants.h"
#include "data/records/general/math_helper.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::DailyQuests {

using namespace BackendModel::DailyQuests;
namespace GameConstants = BackendModel::GameConstants;
using BackendModel::Inventory::InventoryConstants::HardCurrencyId;
using BackendModel::Rewards::AllRewardsData;
using Halvene::Log;

namespace {
// Shared by all refusals in this file, so only the message tells them apart.
constexpr int failedCode = 500;
}

// The registries are given this object's address, so it must stay where it is for as long as they
// can call it.
DailyQuestsService::DailyQuestsService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(DailyQuestsConstants::DailyQuestClaimMethodName, this, &DailyQuestsService::Claim);
    rules.functions.Add(DailyQuestsConstants::DailyQuestRefillMethodName, this, &DailyQuestsService::Refill);
    rules.hooks.Add(Application::OnNewUser::DailyQuests, {this, &DailyQuestsService::OnNewUserCreated});
    rules.hooks.Add(Application::OnLogin::DailyQuests, {this, &DailyQuestsService::OnUserLogged});
}

BackendResponse<DailyQuestClaimResponse> DailyQuestsService::Claim(const DailyQuestClaimParameters& parameters)
{
    // Created outside the lambda so that the response can still reach it afterwards. ClaimQuest
    // fills it only once its checks have passed, so a refused claim adds nothing to it.
    auto rewards = std::make_shared<AllRewardsData>();
    auto answer =
        rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) { return ClaimQuest(userData, parameters.QuestId, rewards); });
    return {answer, DailyQuestClaimResponse{rewards}};
}

BackendResponse<DailyQuestRefillResponse> DailyQuestsService::Refill(const DailyQuestRefillParameters& parameters)
{
    auto answer =
        rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) { return RefillQuests(userData, parameters.AdWatched); });
    return {answer, DailyQuestRefillResponse{}};
}

// Starting quests go in first, in the order of the settings, and random draws fill the places
// left. With a maximum of 3 and two valid starting ids, one quest is drawn. All of them are open
// at once, as their unlock time is 0.
void DailyQuestsService::OnNewUserCreated(UserDataResource& userData)
{
    auto& held = *userData->DailyQuestsUserData;
    auto& rows = rules_.tables.dailyQuests.Value();
    auto& settings = rules_.tables.dailyQuestsSettings.Value();
    auto maxAmount = static_cast<std::size_t>(settings.QuestsMaxAmount);
    for (auto id : settings.StartingQuests) {
        if (held.Quests.size() >= maxAmount) break;
        if (DailyQuestHelper::GetQuestBalancing(id, rows)) held.Quests.push_back({id, 0, 0});
        else Log::ErrorFormat("Starting quest contains id that is not present in balancing: {0}", id);
    }
    // The count is fixed before the loop, so it ends even when a draw finds nothing to add. The
    // loop above stops at maxAmount, which keeps this unsigned subtraction from wrapping for a
    // list that began empty.
    for (auto missing = maxAmount - held.Quests.size(); missing > 0; --missing) DefineNewQuestForUser(held, rules_.tables, 0);

    auto completed = std::ranges::find(held.Quests, GameConstants::TutorialCompletedQuestId, &DailyQuestUserData::QuestId);
    if (completed == held.Quests.end()) {
        Log::Error("In starting quests there was no quest to complete for FTUE! Using first possible");
        completed = held.Quests.begin();
    }
    // Fills the quest up to its goal so that the new player has one to claim. The row exists for
    // quests added above: starting ids were checked against the table and drawn ones come from it.
    if (completed != held.Quests.end()) completed->QuestProgress = DailyQuestHelper::GetQuestBalancing(completed->QuestId, rows)->Goal;
}

void DailyQuestsService::OnUserLogged(UserDataResource& userData)
{
    // Must run before the waiting quests are collected: it moves list entries, and a removed quest
    // would otherwise take up an unlock slot.
    RemoveQuestsWithUnexistingId(*userData->DailyQuestsUserData, rules_.tables);
    std::size_t waitingBefore = 0;
    // The minimum can bring an unlock time forward but never delays it. The pointers are collected
    // and sorted once, before the loop, so changing the times does not disturb the order.
    for (auto* quest : GetWaitingQuests(userData))  // the device's clock may have been ahead when they were given
        quest->QuestUnlockTicks = std::min(quest->QuestUnlockTicks, GetUnlockTicks(waitingBefore++));
}

// All checks come before the first change, so a refused claim leaves the player's data as it was.
BackendResponse<> DailyQuestsService::ClaimQuest(UserDataResource& userData, int questId, const std::shared_ptr<AllRewardsData>& rewards)
{
    auto& held = *userData->DailyQuestsUserData;
    auto quest = std::ranges::find(held.Quests, questId, &DailyQuestUserData::QuestId);
    if (quest == held.Quests.end()) return LogAndFail(fmt::format("tried to claim wrong quest ({0})", questId), failedCode);
    auto* row = DailyQuestHelper::GetQuestBalancing(questId, rules_.tables.dailyQuests.Value());
    if (!row) return LogAndFail(fmt::format("can't find balancing data for quest with id {0}", questId), failedCode);
    if (!DailyQuestHelper::IsCompleted(*quest, *row))
        return LogAndFail(fmt::format("tried to claim not completed quest ({0}/{1} ({2})", quest->QuestProgress, row->Goal, questId),
                          failedCode);

    // The row belongs to the balancing table, not to the player's list, so it is unaffected by the
    // erase below. The iterator to the held quest is not, and must not be used after it.
    rules_.rewards.ProvideRewards(userData, row->Rewards, rewards, true);
    std::erase_if(held.Quests, [&](const DailyQuestUserData& other) { return other.QuestId == questId; });
    // A player who holds more than the maximum, say 4 after it was lowered to 3, gets no
    // replacement until the list is below it again.
    if (std::ssize(held.Quests) < rules_.tables.dailyQuestsSettings->QuestsMaxAmount)
        DefineNewQuestForUser(held, rules_.tables, GetUnlockTicks(GetWaitingQuests(userData).size()), questId);
    return BackendResponse<>::Ok();
}

BackendResponse<> DailyQuestsService::RefillQuests(UserDataResource& userData, bool adWatched)
{
    // Payment comes first, so a refused refill opens and draws nothing.
    if (auto payment = PayRefill(userData, adWatched); payment.IsError) return payment;
    auto& held = *userData->DailyQuestsUserData;
    // Set only after the payment, because PayRefill reads the old value to decide whether this is
    // the first refill of the day.
    held.LastUserRefillTicks = rules_.Now();

    auto& settings = rules_.tables.dailyQuestsSettings.Value();
    // One budget for both steps: waiting quests are opened first, and what remains is spent on new
    // draws while there is room. With 3 to open and 2 waiting, both open and at most one is drawn.
    auto toOpen = settings.NewQuestsAmount;
    for (auto* quest : GetWaitingQuests(userData)) {
        if (toOpen == 0) break;
        quest->QuestUnlockTicks = 0;
        --toOpen;
    }
    for (; toOpen > 0 && std::ssize(held.Quests) < settings.QuestsMaxAmount; --toOpen) DefineNewQuestForUser(held, rules_.tables, 0);

    std::size_t waitingBefore = 0;
    // Collected afresh, since adding quests may have moved the entries that earlier pointers
    // referred to. Those still waiting move up into the earliest slots, now that the ones ahead of
    // them are open.
    for (auto* quest : GetWaitingQuests(userData)) quest->QuestUnlockTicks = GetUnlockTicks(waitingBefore++);
    return BackendResponse<>::Ok();
}

// The first refill of a day is cheaper, or paid with a video that the client has shown.
BackendResponse<> DailyQuestsService::PayRefill(UserDataResource& userData, bool adWatched)
{
    auto& settings = rules_.tables.dailyQuestsSettings.Value();
    auto wasRefillToday = DailyQuestsHelper::WasRefillToday(userData->DailyQuestsUserData->LastUserRefillTicks, rules_.Now());
    // Watching a video takes no currency, but it is accepted only if no refill of either kind was
    // made today.
    if (adWatched)
        return wasRefillToday ? LogAndFail("player already used ad to refill missions today, returns error", failedCode)
                              : BackendResponse<>::Ok();
    // The video and the lower price depend on the same last refill time, so using one of them uses
    // up the other for that day.
    auto price = wasRefillToday ? settings.QuestRefillHcAmount : settings.QuestRefillWithRvHcAmount;
    if (!rules_.inventory.TryConsumeAmount(userData, HardCurrencyId, price))
        return LogAndFail(fmt::format("not enough hc amount {0} in inventory", price), failedCode);
    return BackendResponse<>::Ok();
}

// The pointers lead into the player's list, so they are good only until a quest is added or
// removed. Equal unlock times are ordered by address, because the sort itself does not keep the
// order of ties.
std::vector<DailyQuestUserData*> DailyQuestsService::GetWaitingQuests(UserDataResource& userData) const
{
    std::vector<DailyQuestUserData*> waiting;
    for (auto& quest : userData->DailyQuestsUserData->Quests)
        if (rules_.Now() < quest.QuestUnlockTicks) waiting.push_back(&quest);
    std::ranges::sort(waiting, {}, [](auto* quest) { return std::pair(quest->QuestUnlockTicks, quest); });
    return waiting;
}

// A few quests unlock at each of the day's fixed hours.
Engine::Ticks DailyQuestsService::GetUnlockTicks(std::size_t questsWaitingBefore) const
{
    auto& settings = rules_.tables.dailyQuestsSettings.Value();
    // Whole-number division groups the quests into slots, so NewQuestsAmount must not be 0. With 3
    // quests a slot and 8 hours between slots, 0 to 2 waiting before give an offset of 0 hours, 3
    // to 5 give 8, and 6 gives 16.
    auto slotsTaken = static_cast<int>(questsWaitingBefore) / settings.NewQuestsAmount;
    return DailyQuestHelper::CalculateQuestUnlockTicks(settings.NewQuestInHours, settings.NewQuestInHours * slotsTaken, rules_.Now());
}

bool DailyQuestsService::AreQuestsAvailable(const UserDataResource& userData) const
{
    return userData->PlayerUserData->IsTutorialDisabled ||
           userData->TournamentUserData->PlayedTournamentsCount >= GameConstants::TournamentsCountToUnlockQuests;
}

bool DailyQuestsService::DoMatchesCount(const UserDataResource& userData) const
{
    // Expects the count to include the match being handled already: it is 1 for the first match,
    // which fails, and 2 for the second, which passes.
    return userData->MatchUserData->PlayedMatchesCount > 1 && AreQuestsAvailable(userData);
}

void DailyQuestsService::UpdateMatchQuests(UserDataResource& userData, const BackendModel::Match::HandleResultParameters& parameters)
{
    if (!DoMatchesCount(userData)) return;
    UpdateQuests(userData, [&](const DailyQuestBalancingData& quest) { return QuestProgress::OfMatch(quest, parameters); });
}

void DailyQuestsService::UpdateLootBoxQuests(UserDataResource& userData, const std::string& lootBoxType)
{
    UpdateQuests(userData, [&](const DailyQuestBalancingData& quest) { return QuestProgress::OfLootBox(quest, lootBoxType); });
}

void DailyQuestsService::UpdateCharacterMergeQuests(UserDataResource& userData)
{
    // The comparison becomes the delta: 1 for a quest of this type, 0 for the others.
    UpdateQuests(userData, [](const DailyQuestBalancingData& quest) { return quest.Type == DailyQuestType::MergeCharacters; });
}

void DailyQuestsService::UpdateCharacterUpgradeQuests(UserDataResource& userData)
{
    UpdateQuests(userData, [](const DailyQuestBalancingData& quest) { return quest.Type == DailyQuestType::UpgradeCharacter; });
}

// Asks the callback once for each open quest; quests still waiting gain nothing. The goal is not
// consulted, so progress may run past it.
void DailyQuestsService::UpdateQuests(UserDataResource& userData, const ProgressDelta& getProgressDelta)
{
    if (!AreQuestsAvailable(userData)) return;
    for (auto& quest : userData->DailyQuestsUserData->Quests) {
        if (rules_.Now() < quest.QuestUnlockTicks) continue;
        if (auto* row = DailyQuestHelper::GetQuestBalancing(quest.QuestId, rules_.tables.dailyQuests.Value()))
            quest.QuestProgress = BackendModel::MathHelper::Add(quest.QuestProgress, getProgressDelta(*row));
        else Log::ErrorFormat("Couldn't find quest with id {0}", quest.QuestId);
    }
}

}  // namespace Tarnwick::Pellaro::BackendLogic::DailyQuests
