/*
 * Builds the rounds of a cup and moves winners through them. MakeRounds creates the whole bracket
 * at once but fills just the first round; FinishCurrentRound then fills the others, one per call.
 */
#include "meta/tournament/tournament_bracket.h"

#include "framework/log/log.h"
#include "toolkit/collections/sequences.h"

namespace Tarnwick::Pellaro::Tournament {

std::vector<TournamentRoundData> MakeRounds(const std::vector<Competitor>& competitors)
{
    std::vector<TournamentRoundData> rounds;
    // 8 competitors give rounds of 4, 2 and 1 matches, with indices 0, 1 and 2.
    for (auto matches = competitors.size() / 2; matches > 0; matches /= 2)
        rounds.push_back({static_cast<int>(rounds.size()), std::vector<TournamentMatchData>(matches)});
    // Fewer than two competitors make no match, and front() below needs a round.
    if (rounds.empty()) return rounds;
    auto drawn = Shuffle(competitors);
    for (auto next = drawn.begin(); auto& match : rounds.front().Matches) {
        match.TeamOne = *next++;
        match.TeamTwo = *next++;
    }
    return rounds;
}

void FinishCurrentRound(TournamentData& tournament, bool doesPlayerWin)
{
    auto& played = tournament.Rounds.at(static_cast<std::size_t>(tournament.CurrentRoundIndex)).Matches;
    // Throws after the final, before any winner is set.
    auto& next = tournament.Rounds.at(static_cast<std::size_t>(tournament.CurrentRoundIndex + 1)).Matches;
    if (std::ranges::none_of(played, &TournamentMatchData::HasPlayer))
        Halvene::Log::Info("Player match not found, simulating rest of matches");
    for (auto& match : played) {
        // If the player is the second team and wins, the comparison is false, so the second team
        // wins.
        bool doesFirstWin = match.HasPlayer() ? match.TeamOne->IsPlayer == doesPlayerWin : Engine::Random::Current().Value() <= 0.5f;
        match.Winner = doesFirstWin ? match.TeamOne : match.TeamTwo;
    }
    for (std::size_t i = 0; i < next.size(); ++i) {
        // Matches 0 and 1 feed match 0 of the next round, 2 and 3 feed match 1.
        next[i].TeamOne = played[2 * i].Winner;
        next[i].TeamTwo = played[2 * i + 1].Winner;
    }
    ++tournament.CurrentRoundIndex;
}

}  // namespace Tarnwick::Pellaro::Tournament
