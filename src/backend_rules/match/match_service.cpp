/*
 * Applies a finished match to everything that depends on it, and starts extra time. HandleResult
 * does its work in one state step: it counts the match, updates the faked league and the next
 * opponent, then quests, tournament and league, while filling the answer for the client.
 * ProvideRewards is a separate entry that builds the reward list from the player's level and must
 * run after the match is counted.
 */
#include "backend_rules/match/match_service.h"

#include "backend_rules/backend_rules.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Match {

using namespace BackendModel::Match;
using BackendModel::MatchResult;
using BackendModel::Rewards::RewardId;

namespace {
constexpr int matchesThatCountAsWon = 7;

MatchResult CountedResult(const MatchUserData& match, MatchResult reported)
{
    // PlayedMatchesCount does not yet include this match: at 6 the seventh match still becomes a
    // win, at 7 the reported result stands. Walkovers are not counted, so they use up none of the
    // seven.
    if (reported == MatchResult::Walkover || match.PlayedMatchesCount >= matchesThatCountAsWon) return reported;
    return MatchResult::Win;
}
}  // namespace

MatchService::MatchService(BackendRules& rules) : rules_(rules), extraRewards_(rules.tables)
{
    rules.functions.Add(MatchConstants::HandleResultMethodName, this, &MatchService::HandleResult);
    rules.functions.Add(MatchConstants::StartExtraTimeMethodName, this, &MatchService::StartExtraTime);
}

// The player's own record and the leagues use the counted result; opponents, quests and tournaments use the one that was played.
BackendResponse<HandleResultResponse> MatchService::HandleResult(const HandleResultParameters& parameters)
{
    HandleResultResponse data{nullptr, std::nullopt, std::nullopt};
    auto answer = rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // This must precede CountMatch, which would shift that limit by one match.
        auto counted = CountedResult(*userData->MatchUserData, parameters.MatchResult);
        rules_.energy.HandleEnergyRestoreInTime(userData);
        if (counted != MatchResult::Walkover) {
            CountMatch(userData, counted);
            rules_.leagues.HandleMatchResultInFakedLeague(userData, counted);
            rules_.matchAi.HandleMatchResult(userData, parameters);
        }
        rules_.dailyQuests.UpdateMatchQuests(userData, parameters);
        // The tournament must come before CreditLeague, which appends to the rewards that it
        // returns.
        data.ProvidedAllRewards = rules_.tournament.HandleMatchResult(userData, parameters);
        userData->MatchUserData->ProvidedRewards = data.ProvidedAllRewards;
        // An error from here fails the whole step, so the count, quests and rewards above are
        // undone too.
        return CreditLeague(userData, counted, data);
    });
    return {std::move(answer), std::move(data)};
}

void MatchService::CountMatch(UserDataResource& userData, MatchResult result) const
{
    auto& match = *userData->MatchUserData;
    ++match.PlayedMatchesCount;
    if (result == MatchResult::Win) ++match.WonMatchesCount;
}

BackendResponse<> MatchService::CreditLeague(UserDataResource& userData, MatchResult result, HandleResultResponse& answer)
{
    if (!rules_.leagues.TryHaveUserInLeauge(userData)) return BackendResponse<>::Ok();
    auto league = rules_.leagues.HandleMatchResult(userData, result);
    if (league.IsError) return league;
    answer.StatusData = std::move(league.Data->StatusData);
    answer.ResultData = std::move(league.Data->ResultData);
    // The league holds the true points; the inventory is set to its total instead of being
    // increased by this match.
    rules_.inventory.SetAmount(userData, BackendModel::Inventory::InventoryConstants::LeaguePointsId, answer.StatusData->CurrentPoints);
    // If a win is worth 3 but the league still has 0 points, 0 is shown. Once there is ResultData,
    // the full value is shown.
    int points = League::LeaguesService::GetPointsForResult(result);
    // A league does not count the match that it begins with.
    if (!answer.ResultData) points = std::min(points, answer.StatusData->CurrentPoints);
    answer.ProvidedAllRewards->PlainRewards.push_back({RewardId::LeaguePoints, points, "", ""});  // for display only
    return BackendResponse<>::Ok();
}

BackendResponse<> MatchService::StartExtraTime()
{
    return rules_.state.ReadAndWriteUserData([&](UserDataResource& userData) {
        // The exchange sets the flag and returns its old value, so the first call is free and
        // later ones are charged.
        bool isFree = !std::exchange(userData->MatchUserData->ConsumedFreeExtraTime, true);
        if (!isFree)
            rules_.inventory.ConsumeAmount(userData, BackendModel::Inventory::InventoryConstants::HardCurrencyId,
                                           rules_.tables.generalSettings->ExtraTimeHcPrice);
        return BackendResponse<>::Ok();
    });
}

void MatchService::ProvideRewards(UserDataResource& userData, MatchResult result,
                                  const std::shared_ptr<BackendModel::Rewards::AllRewardsData>& allRewards)
{
    auto& levels = rules_.tables.matchResults.Value();
    // The level is used as a row index, and higher levels share the last row: with 5 rows, level 7
    // takes index 4. An empty table makes at() throw.
    auto& level = levels.at(std::min(static_cast<std::size_t>(userData->PlayerUserData->Level), levels.size() - 1));
    // A copy, since the amounts are scaled below and the table must stay as it is.
    auto rewards = level.BaseRewards;
    if (result != MatchResult::Win) {
        auto& settings = rules_.tables.matchResultsSettings.Value();
        float multiplier = result == MatchResult::Draw ? settings.DrawRewardsMultiplier : settings.LoseRewardsMultiplier;
        // The fraction is dropped, unlike in the extra rewards: 15 * 0.5 gives 7.
        for (auto& reward : rewards) reward.Amount = static_cast<int>(static_cast<float>(reward.Amount) * multiplier);
    }
    // Uses the number of wins including this one, so a win must have been counted before.
    extraRewards_.InsertExtraRewardsIfNeeded(userData->MatchUserData->WonMatchesCount, result, level.ExtraRewardsMultiplier, rewards);
    rewards.push_back({RewardId::LeaguePoints, League::LeaguesService::GetPointsForResult(result), "", ""});
    rewards.push_back({RewardId::SeasonPoints, rules_.seasonPass.GetPointsForResult(userData, result), "", ""});
    rules_.rewards.ProvideRewards(userData, rewards, allRewards, true);
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Match
