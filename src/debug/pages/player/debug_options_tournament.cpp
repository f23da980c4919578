/*
 * Wins what is left of the current tournament by reporting one round after another to the backend,
 * then goes to the menu. A failed report ends the run where it is, with the earlier rounds won and
 * no change of state.
 */
#include "debug/pages/player/debug_options_tournament.h"

#include "data/records/match/match_messages.h"
#include "meta/game/game_facade.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::DebugOptions {

using namespace BackendModel::Match;

Engine::Task<> DebugOptions_Tournament::WinCurrentTournament()
{
    auto* cups = Resolve<Tournament::TournamentFacade>();
    if (!cups) co_return;
    int rounds = static_cast<int>(cups->CurrentTournament().Rounds.size());
    // With three rounds and a current index of 1, this reports rounds 1 and 2.
    for (int round = cups->CurrentTournament().CurrentRoundIndex; round < rounds; ++round) {
        auto answer = co_await Call<HandleResultResponse>(
            MatchConstants::HandleResultMethodName, HandleResultParameters(round, BackendModel::MatchResult::Win, 30, {}), LockUi::Silent);
        auto* rewards = answer.IsError ? nullptr : Resolve<Rewards::RewardsFacade>();
        if (!rewards) co_return;
        auto given =
            rewards->ProvideAllRewards(*answer.Data->ProvidedAllRewards, Rewards::RewardSources::MatchEnd, Rewards::AccrualType::Earned);
        // No window presents these rewards, so their counters are released at once.
        for (auto& result : given) result.UnlockVisualQty(false);
    }
    if (auto* game = Resolve<Game::GameFacade>()) game->SwitchState<Game::MenuState>();
}

}  // namespace Tarnwick::Pellaro::DebugOptions
