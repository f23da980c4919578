/*
 * Keeps the player's place in the table of tournaments and settles match results against it. The
 * place lives in the user data, as the current tournament's id and a count of finished
 * tournaments, while the service itself holds just a reference to the rules. The login hook
 * repairs a missing or unknown id, and HandleMatchResult relies on that id. It pays the round
 * first and then, if the run has ended, takes the energy, counts the tournament, pays the tutorial
 * gifts and, after a win, moves the id on.
 */
#include "backend_rules/tournament/tournament_service.h"

#include "backend_rules/backend_rules.h"
#include "framework/log/log.h"

#include <algorithm>

namespace Tarnwick::Pellaro::BackendLogic::Tournament {

using BackendModel::MatchResult;
using BackendModel::Rewards::RewardData;
using BackendModel::Rewards::RewardId;
using BackendModel::Tournament::TournamentBalancingData;
using Halvene::Log;

TournamentService::TournamentService(BackendRules& rules) : rules_(rules)
{
    rules.hooks.Add(Application::OnLogin::Tournament, {this, &TournamentService::OnUserLogged});
}

void TournamentService::OnUserLogged(UserDataResource& userData)
{
    // A saved id that is still in the table stays, even if the player already owns that
    // tournament's reward.
    if (GetCurrentTournamentIndex(userData) < 0) userData->TournamentUserData->CurrentTournamentId = FindTournamentToGoOn(userData);
}

// For a new player, or one whose saved tournament no longer exists. A tournament is known to be won if the player owns its main reward,
// which comes from nowhere else. One without a main reward counts as won if the player has played enough tournaments.
const std::string& TournamentService::FindTournamentToGoOn(const UserDataResource& userData) const
{
    auto& rows = rules_.tables.tournament.Value();
    int next = 0;
    // The last won row decides, so gaps before it are skipped. Say row 0 has an owned reward, row
    // 1 has none and row 2 has one that is not owned. With 2 tournaments played, row 1 passes as 1
    // < 2 and row 2 is chosen. With 1 played, row 1 itself is chosen.
    for (int index = 0; index < std::ssize(rows); ++index) {
        auto* reward = rows[static_cast<std::size_t>(index)].TryGetMainReward();
        bool isWon = reward ? rules_.vanityItems.HasItem(userData, reward->Parameter1.value_or(""))
                            : index == next && index < userData->TournamentUserData->PlayedTournamentsCount;
        if (isWon) next = index + 1;
    }
    // If the last row is won too, next equals the row count and is cut back, so the player stays
    // in the last tournament.
    return rows[std::min(static_cast<std::size_t>(next), rows.size() - 1)].TournamentId;
}

int TournamentService::GetCurrentTournamentIndex(const UserDataResource& userData) const
{
    auto& rows = rules_.tables.tournament.Value();
    auto current = userData->TournamentUserData->CurrentTournamentId.value_or("");
    auto found = std::ranges::find(rows, current, &TournamentBalancingData::TournamentId);
    return found == rows.end() ? -1 : static_cast<int>(found - rows.begin());
}

TournamentService::Bundle TournamentService::HandleMatchResult(UserDataResource& userData,
                                                               const BackendModel::Match::HandleResultParameters& parameters)
{
    auto given = std::make_shared<BackendModel::Rewards::AllRewardsData>();
    int index = GetCurrentTournamentIndex(userData);
    if (index < 0) {
        Log::ErrorFormat("There is no tournament {0}", userData->TournamentUserData->CurrentTournamentId.value_or(""));
        // The caller gets an empty bundle, and neither energy nor the count of played tournaments
        // changes.
        return given;
    }
    auto& tournament = rules_.tables.tournament.Value()[static_cast<std::size_t>(index)];
    auto& rounds = tournament.MatchesBalances;
    auto round = static_cast<std::size_t>(parameters.TournamentRoundIndex);  // a negative one wraps around and is too high as well
    if (round < rounds.size()) ProvideRewards(userData, rounds[round], parameters.MatchResult, given);
    else Log::Error("Match round index is higher than max possible in tournament!");

    bool isWon = parameters.MatchResult == MatchResult::Win;
    // With 3 rounds, a win in round 0 or 1 returns here, while a win in round 2 or any other
    // result in any round ends the tournament.
    if (isWon && round < rounds.size() - 1) return given;  // the next round follows
    rules_.energy.ConsumeEnergyItem(userData, tournament.EnergyCost);
    // Must come before the tutorial step, which reads the new count.
    ++userData->TournamentUserData->PlayedTournamentsCount;
    HandleFinishedTournamentForTutorial(userData, given);
    // Without a win the id stays, so the player tries the same tournament again.
    if (isWon) DefineNextTournamentForUser(userData);
    return given;
}

void TournamentService::ProvideRewards(UserDataResource& userData, const Round& round, MatchResult result, const Bundle& given)
{
    // A local copy, so that adding the season points does not change the balancing table.
    std::vector<RewardData> rewards;
    if (result == MatchResult::Win) rewards = round.WinRewards;
    if (result == MatchResult::Lose || result == MatchResult::Draw) rewards = round.LoseRewards;
    // Added for every result, even one that has no round rewards.
    rewards.push_back({RewardId::SeasonPoints, rules_.seasonPass.GetPointsForResult(userData, result), {}, {}});
    rules_.rewards.ProvideRewards(userData, rewards, given, true);
}

void TournamentService::HandleFinishedTournamentForTutorial(UserDataResource& userData, const Bundle& given)
{
    int played = userData->TournamentUserData->PlayedTournamentsCount;
    // Tests for equality because the count grows by one per finished tournament: the second gives
    // a token and the third a key, whether won or lost.
    if (played == 2) rules_.rewards.ProvideReward(userData, RewardData{RewardId::CurrencySkillTokens, 1, {}, {}}, given, true);
    if (played == 3) rules_.rewards.ProvideReward(userData, RewardData{RewardId::ChestKeyRare, 1, {}, {}}, given, true);
}

void TournamentService::DefineNextTournamentForUser(UserDataResource& userData)
{
    auto& rows = rules_.tables.tournament.Value();
    // The caller has already found the current index, so it is not -1 here. In a table of 5 rows,
    // index 4 gives 5, which is out of range, and the id stays on the last tournament.
    auto next = static_cast<std::size_t>(GetCurrentTournamentIndex(userData)) + 1;
    if (next < rows.size()) userData->TournamentUserData->CurrentTournamentId = rows[next].TournamentId;
}

}  // namespace Tarnwick::Pellaro::BackendLogic::Tournament
