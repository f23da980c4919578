/*
 * Keeps the season in the player's data in step with the clock and the season table, and gives out
 * the season's rewards. StartSeason enters a season, called from the hook for new users or from a
 * refresh, which runs at login, on request and after a collected reward. A refresh leaves the
 * season in place until IsCurrentSeasonFinished says that it is over, then looks for the latest
 * one that has begun. Collecting a reward and becoming a premium user both need a season that is
 * still running.
 */
#include "backend_rules/season_pass/season_pass_service.h"

#include "backend_rules/backend_rules.h"
#include "framework/log/log.h"

#include <algorithm>
#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::SeasonPass {

using namespace BackendModel::SeasonPass;
using BackendModel::Rewards::AllRewardsData;
using Halvene::Log;

namespace {
constexpr int failedCode = 100;

// Refusals here share one code, so the message alone tells them apart.
BackendResponse<> Fail(std::string message) { return BackendResponse<>::Fail(std::move(message), failedCode); }
Engine::Ticks StartOf(const SeasonPassBalancingData& season) { return season.StartDateTime.value_or(BackendModel::DateTimeTicks{}).Ticks; }
bool IsInSeason(const UserDataResource& userData) { return !userData->SeasonPassUserData->CurrentSeasonId.value_or("").empty(); }
}  // namespace

SeasonPassService::SeasonPassService(BackendRules& rules) : rules_(rules)
{
    rules.functions.Add(SeasonPassConstants::RefreshSeasonPassMethodName, this, &SeasonPassService::Refresh);
    rules.functions.Add(SeasonPassConstants::CollectRewardMethodName, this, &SeasonPassService::CollectReward);
    rules.functions.Add(SeasonPassConstants::SetPremiumUserMethodName, this, &SeasonPassService::SetAsPremiumUser);
    rules.hooks.Add(Application::OnNewUser::SeasonPass, {this, &SeasonPassService::OnNewUserCreated});
    rules.hooks.Add(Application::OnLogin::SeasonPass, {this, &SeasonPassService::RefreshSeasonPass});
}

BackendResponse<> SeasonPassService::Refresh()
{
    return rules_.state.ReadAndWriteUserData([this](UserDataResource& userData) {
        RefreshSeasonPass(userData);
        return BackendResponse<>::Ok();
    });
}

BackendResponse<SeasonPassCollectRewardResponse> SeasonPassService::CollectReward(const SeasonPassCollectRewardParameters& parameters)
{
    auto rewards = std::make_shared<AllRewardsData>();
    auto answer = rules_.state.ReadAndWriteUserData(
        [&](UserDataResource& userData) { return CollectReward(userData, parameters.RewardIndex, rewards); });
    return {answer, SeasonPassCollectRewardResponse{rewards}};
}

BackendResponse<> SeasonPassService::SetAsPremiumUser()
{
    return rules_.state.ReadAndWriteUserData([this](UserDataResource& userData) {
        auto answer = RequireRunningSeason(userData);
        if (!answer.IsError) userData->SeasonPassUserData->IsPremiumUser = true;
        return answer;
    });
}

int SeasonPassService::GetPointsForResult(const UserDataResource& userData, BackendModel::MatchResult result) const
{
    // When the daily quests' rules say that matches do not count, even a win gives 0.
    if (!rules_.dailyQuests.DoMatchesCount(userData)) return 0;
    auto& settings = rules_.tables.generalSettings.Value();
    switch (result) {
    case BackendModel::MatchResult::Win:
        return settings.SeasonPointsForWin;
    case BackendModel::MatchResult::Draw:
        return settings.SeasonPointsForDraw;
    case BackendModel::MatchResult::Lose:
        return settings.SeasonPointsForLose;
    case BackendModel::MatchResult::Walkover:
        return 0;
    default:
        throw std::out_of_range("result");
    }
}

void SeasonPassService::OnNewUserCreated(UserDataResource& userData)
{
    if (IsInSeason(userData)) Log::Error("Newly created user should not have season data");
    else StartSeason(userData, SeasonPassConstants::FtueSeasonPassId);
}

void SeasonPassService::RefreshSeasonPass(UserDataResource& userData)
{
    auto& current = userData->SeasonPassUserData;
    if (!current->CurrentSeasonId) {
        Log::Error("Player should already have a season in data, at least ftue. Starting ftue season.");
        StartSeason(userData, SeasonPassConstants::FtueSeasonPassId);
        return;
    }
    // With a stored start of 500 and a time of 300, the start becomes 300. Otherwise the elapsed
    // time would be -200, and the season would count as finished.
    if (current->CurrentSeasonId == SeasonPassConstants::FtueSeasonPassId)  // the device's clock may have been ahead when it began
        current->SeasonStartTicks = std::min(current->SeasonStartTicks, rules_.Now());
    if (IsInSeason(userData) && !IsCurrentSeasonFinished(*current)) return;
    if (auto* season = GetRunningSeason()) StartSeason(userData, season->SeasonId);
    else Log::Error("Failed to find a season with proper starting date and duration");
}

void SeasonPassService::StartSeason(UserDataResource& userData, const std::string& seasonId)
{
    auto* season = FindSeason(seasonId);
    // An unknown id leaves the present season and points untouched.
    if (!season) return;
    auto now = rules_.Now();
    // The first season counts its days from now, a calendar season from its date in the table, so
    // a player who joins late gets only what is left of it.
    auto startTicks = seasonId == SeasonPassConstants::FtueSeasonPassId ? now : StartOf(*season);
    userData->SeasonPassUserData.emplace(*season, startTicks, now);
    // Points are an inventory item, apart from the season record, so without this the new season
    // would begin with the old ones.
    rules_.inventory.SetAmount(userData, BackendModel::Inventory::InventoryConstants::SeasonPointsId, 0);
}

BackendResponse<> SeasonPassService::CollectReward(UserDataResource& userData, int index, const std::shared_ptr<AllRewardsData>& rewards)
{
    if (auto answer = RequireRunningSeason(userData); answer.IsError) return answer;
    auto& current = *userData->SeasonPassUserData;
    auto& collected = current.CollectedRewardsIndexes;
    if (std::ranges::find(collected, index) != collected.end()) return Fail("Reward already collected");

    // FindSeason cannot give null here: RequireRunningSeason has refused a season that has no row
    // in the table.
    auto& slots = FindSeason(*current.CurrentSeasonId)->RewardsData;
    if (index < 0 || index >= std::ssize(slots))
        return Fail(fmt::format("Rewards array is does not have needed index: {0}. Array's lenght: {1}", index, slots.size()));
    auto& slot = slots[static_cast<std::size_t>(index)];
    if (slot.RewardType == SeasonPassRewardType::Premium && !current.IsPremiumUser)
        return Fail(fmt::format("Cannot collect premium reward by not premium user. Reward index: {0}. Season id: {1}", index,
                                *current.CurrentSeasonId));

    // A slot without a reward is still marked as collected, since the first season ends early only
    // when there are as many collected indexes as slots.
    if (slot.Reward) rules_.rewards.ProvideReward(userData, *slot.Reward, rewards, true);
    collected.push_back(index);
    // Has to come last: it may replace the season record, and with it the list of collected
    // indexes that was just extended.
    RefreshSeasonPass(userData);
    return BackendResponse<>::Ok();
}

BackendResponse<> SeasonPassService::RequireRunningSeason(const UserDataResource& userData) const
{
    if (!IsInSeason(userData)) return Fail("User does not have a season pass user data");
    if (IsCurrentSeasonFinished(*userData->SeasonPassUserData)) return Fail("User's season pass is finished");
    return BackendResponse<>::Ok();
}

const SeasonPassBalancingData* SeasonPassService::FindSeason(const std::string& seasonId) const
{
    auto& seasons = rules_.tables.seasonPass.Value();
    auto found = std::ranges::find(seasons, seasonId, &Season::SeasonId);
    if (found != seasons.end()) return &*found;
    Log::Error("Failed to find a season with id: " + seasonId);
    return nullptr;
}

const SeasonPassBalancingData* SeasonPassService::GetRunningSeason() const
{
    const Season* latest = nullptr;
    // Of two seasons with the same start, the one in the earlier row stays.
    for (auto& season : rules_.tables.seasonPass.Value())
        if (IsSeasonRunning(season, StartOf(season)) && (!latest || StartOf(season) > StartOf(*latest))) latest = &season;
    return latest;
}

bool SeasonPassService::IsSeasonRunning(const Season& season, Engine::Ticks startTicks) const
{
    // An elapsed time of 0 already counts as running. With DurationDays 7, the first season runs
    // until just before seven full days have passed. A calendar season has no end here;
    // IsCurrentSeasonFinished ends it when a later one begins.
    auto elapsed = rules_.Now() - startTicks;
    return elapsed >= 0 &&
           (season.SeasonId != SeasonPassConstants::FtueSeasonPassId || elapsed < season.DurationDays * Engine::ticksPerDay);
}

bool SeasonPassService::IsCurrentSeasonFinished(const SeasonPassUserData& current) const
{
    auto* season = FindSeason(*current.CurrentSeasonId);
    // A season that has vanished from the table counts as finished, so that a refresh can move the
    // player on.
    if (!season || !IsSeasonRunning(*season, current.SeasonStartTicks)) return true;
    // Comparing the sizes is enough, as CollectReward lets in neither duplicates nor indexes
    // outside the list: 5 slots and 5 indexes mean that all are taken.
    if (season->SeasonId == SeasonPassConstants::FtueSeasonPassId)
        return current.CollectedRewardsIndexes.size() == season->RewardsData.size();
    // A calendar season that began on day 100 is finished on day 130 if another one starts then.
    // Without a successor it goes on.
    auto* running = GetRunningSeason();
    return running && StartOf(*running) > StartOf(*season);
}

}  // namespace Tarnwick::Pellaro::BackendLogic::SeasonPass
