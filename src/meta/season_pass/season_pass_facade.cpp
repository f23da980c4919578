/*
 * Answers questions about the current season by finding its id in the balancing table and
 * comparing its rewards with the player's points and the record in the model. A season that is not
 * in the table counts as one with no rewards and no time left. Collecting a reward and activating
 * premium are backend calls that share isCalling_, so one excludes the other. When they succeed
 * they fire an event but leave UserData alone; that changes when SeasonPassHandleBackendDataSystem
 * takes a record.
 */
#include "meta/season_pass/season_pass_facade.h"

#include "data/records/season_pass/season_pass_messages.h"
#include "meta/economy/purchase_flow.h"
#include "meta/game/balancing/table_check.h"

namespace Tarnwick::Pellaro::SeasonPass {

using namespace BackendModel::SeasonPass;
using Backend::BackendCallLockUiType;
using Halvene::Log;

void SeasonPassBalancingProvider::Check(TableCheck& check) const
{
    constexpr int mostCards = 5;
    for (auto& season : *this) {
        check.Expect(!season.SeasonName.empty(), season.SeasonId, "Season name is not provided");
        for (auto& [points, type, reward] : season.RewardsData) {
            check.Expect(type != SeasonPassRewardType::None, season.SeasonId, "one of rewards has type set to None");
            // A row may come without reward data, so the pointer is tested before the amount is
            // read.
            if (reward && reward->RewardId == BackendModel::Rewards::RewardId::Character)
                check.Expect(reward->Amount <= mostCards, season.SeasonId,
                             fmt::format("Providing character reward in SeasonPass in amount bigger than expected. Amount in data: {}. "
                                         "Expected max {}.",
                                         reward->Amount, mostCards));
        }
    }
    // The end is exclusive: a season of 7 days is active from its start up to, but not including,
    // the tick 7 days later.
    auto isActive = [now = Engine::Clock::Current().UtcNow()](auto& season) {
        auto start = season.StartDateTime.value_or(BackendModel::DateTimeTicks()).Ticks;
        return start <= now && now < start + season.DurationDays * Engine::ticksPerDay;
    };
    check.Expect(std::ranges::any_of(*this, isActive), "There is no season pass that can be currently active");
}

SeasonPassFacade::SeasonPassFacade(Engine::Container& module, SeasonPassModel& model, const SeasonPassCatalog& catalog,
                                   StorageFacade& storage, const BalancingFacade& balancing, Backend::BackendFacade& backend,
                                   const TimeFacade& time, const Inventory::InventoryFacade& inventory,
                                   const DailyQuests::DailyQuestsFacade& quests)
    : Kernel(module),
      model_(model),
      catalog_(catalog),
      storage_(storage),
      seasons_(balancing.GetBalancing<SeasonPassBalancingProvider>()),
      backend_(backend),
      time_(time),
      inventory_(inventory),
      quests_(quests)
{
    // Setup takes just the last seen season id from the save, so loading leaves the user data as
    // it is.
    storage_.LoadDataToConsumer(SeasonPassModel::SaveKey, model_, model_);
}

const SeasonPassBalancingData* SeasonPassFacade::GetCurrentSeasonData() const
{
    auto found = std::ranges::find(seasons_.Data(), CurrentSeasonId(), &SeasonPassBalancingData::SeasonId);
    return found == seasons_.end() ? nullptr : &*found;
}

bool SeasonPassFacade::IsCurrentSeasonFtue() const { return CurrentSeasonId() == SeasonPassConstants::FtueSeasonPassId; }

Engine::Sprite SeasonPassFacade::GetMainImageForCurrentSeason() const
{
    auto found = std::ranges::find(catalog_.Settings, CurrentSeasonId(), &SeasonPassSettings::ID);
    return found == catalog_.Settings.end() ? Engine::Sprite() : found->MainImage;
}

Engine::Ticks SeasonPassFacade::GetTicksLeft() const
{
    auto* season = GetCurrentSeasonData();
    // The time runs from the start in the player's own record, not from the table's StartDateTime:
    // 30 days of duration, begun 10 days ago, leave 20. The 0 for an unknown season makes
    // IsSeasonPassActive false.
    return season ? season->DurationDays * Engine::ticksPerDay - time_.TicksSince(model_.UserData.SeasonStartTicks) : 0;
}

void SeasonPassFacade::SetSeasonAsSeenByPlayer()
{
    // Without this, each further call for the same season would write the save again.
    if (WasSeasonSeenByPlayer()) return;
    model_.LastSeasonIdSeenByPlayer = CurrentSeasonId();
    storage_.SaveData(SeasonPassModel::SaveKey, model_);
}

const std::vector<SeasonPassRewardData>& SeasonPassFacade::GetCurrentSeasonRewards() const
{
    // A static empty list gives the returned reference something that outlives the call.
    static const std::vector<SeasonPassRewardData> none;
    auto* season = GetCurrentSeasonData();
    return season ? season->RewardsData : none;
}

int SeasonPassFacade::GetPointsRequiredForReward(int index) const
{
    if (index < GetCurrentSeasonRewardsCount()) return GetRewardDataAtIndex(index).RequiredPoints;
    // Without season data the count is 0 and any index from 0 up ends here, so an error is logged
    // just for a season that is known.
    if (GetCurrentSeasonData())
        Log::ErrorFormat("There is not enough rewards in season with id: {0}. Provided index: {1}. Rewards count: {2}", CurrentSeasonId(),
                         index, GetCurrentSeasonRewardsCount());
    return std::numeric_limits<int>::max();
}

bool SeasonPassFacade::IsRewardFree(int index) const { return GetRewardDataAtIndex(index).RewardType == SeasonPassRewardType::Free; }
bool SeasonPassFacade::HasAnyPremiumRewards() const
{
    return std::ranges::count(GetCurrentSeasonRewards(), SeasonPassRewardType::Premium, &SeasonPassRewardData::RewardType) > 0;
}

int SeasonPassFacade::GetReachedRewardsCount() const
{
    int points = inventory_.TryGetInventoryItem(BackendModel::Inventory::InventoryConstants::SeasonPointsId)->Amount();
    auto& rewards = GetCurrentSeasonRewards();
    // Relies on rewards sorted by rising RequiredPoints, as the first one out of reach ends the
    // count. With 10, 20 and 30 required, 25 points give 2; exactly 20 points give 2 as well.
    auto next = std::ranges::find_if(rewards, [=](auto& reward) { return reward.RequiredPoints > points; });
    return static_cast<int>(next - rewards.begin());
}

int SeasonPassFacade::GetIndexOfNextTargetReward() const
{
    // With 3 rewards, 1 reached gives index 1, and 3 reached give min(3, 2) = 2. With no rewards,
    // min(0, -1) is raised to 0, so the result is not proof that such a reward exists.
    return std::max(0, std::min(GetReachedRewardsCount(), GetCurrentSeasonRewardsCount() - 1));
}

bool SeasonPassFacade::DidCollectReward(int index) const
{
    auto& collected = model_.UserData.CollectedRewardsIndexes;
    return std::ranges::find(collected, index) != collected.end();
}

bool SeasonPassFacade::DidCollectAllRewards() const
{
    // Comparing counts is enough because the collected indexes are kept without duplicates. The
    // test for season data keeps an unknown season, where both counts can be 0, from passing as
    // completed.
    return GetCurrentSeasonData() && GetCurrentSeasonClaimedRewardsCount() == GetCurrentSeasonRewardsCount();
}

bool SeasonPassFacade::CanCollectReward(int index) const
{
    // The points test must come first: it stops an index past the last reward before IsRewardFree
    // reads that reward with at(), which would throw.
    return HasPointsForReward(index) && !DidCollectReward(index) && (IsRewardFree(index) || IsPremiumUser());
}

std::optional<int> SeasonPassFacade::TryGetFirstCanBeCollectedRewardIndex() const
{
    // Rewards beyond the reached ones can't pass CanCollectReward, so the search ends there.
    // Premium rewards are skipped for a player without premium.
    for (int index = 0; index < GetReachedRewardsCount(); ++index)
        if (CanCollectReward(index)) return index;
    return std::nullopt;
}

Engine::Task<SeasonPassFacade::RewardsBundle> SeasonPassFacade::TryCollectRewardAsync(int index)
{
    // Null also stands for a refusal, before any call is made: another call is running or the
    // reward can't be collected now.
    if (isCalling_ || !CanCollectReward(index)) co_return nullptr;
    // Lives in the coroutine until it ends, thus across the await, and holds the flag that
    // TryActivatePremiumAsync tests too.
    Inventory::Ongoing collecting(isCalling_);
    auto answer = co_await backend_.CallMethod<SeasonPassCollectRewardResponse>(
        SeasonPassConstants::CollectRewardMethodName, SeasonPassCollectRewardParameters(index), BackendCallLockUiType::Visible);
    if (answer.IsError) {
        Log::ErrorFormat("SeasonPass reward failed to claim. RewardIndex: {0}. Message: {1}", index, answer.Message.value_or(""));
        co_return nullptr;
    }
    // Listeners hear of the claim before the caller receives the rewards.
    Engine::Guarded([&] { model_.OnRewardClaimed.Fire(index); });
    co_return answer.Data->AllRewardsData;
}

Engine::Task<> SeasonPassFacade::RefreshAsync(BackendCallLockUiType lockUiType)
{
    // The answer is dropped, so callers can't learn from this task whether the refresh succeeded.
    co_await backend_.CallMethod(SeasonPassConstants::RefreshSeasonPassMethodName, BackendModel::EmptyParameters(), lockUiType);
}

Engine::Task<bool> SeasonPassFacade::TryActivatePremiumAsync()
{
    // False covers a refusal here as well as an error of the backend below; the caller can't tell
    // them apart.
    if (isCalling_ || IsPremiumUser() || !HasAnyPremiumRewards()) co_return false;
    Inventory::Ongoing buying(isCalling_);
    auto answer = co_await backend_.CallMethod(SeasonPassConstants::SetPremiumUserMethodName, BackendModel::EmptyParameters(),
                                               BackendCallLockUiType::Silent);
    if (answer.IsError) co_return false;
    Engine::Guarded([&] { model_.OnSeasonPassBought.Fire(CurrentSeasonId()); });
    co_return true;
}

}  // namespace Tarnwick::Pellaro::SeasonPass
