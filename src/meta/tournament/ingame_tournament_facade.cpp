/*
 * Takes the player from one match of a cup to the next. StartTournament sets up a new bracket and
 * ProceedWithTournament advances the current one; both then fire their event and call Enter. Enter
 * reads the opponent and the round from the updated bracket, works out the strength and calls the
 * match entry.
 */
#include "meta/tournament/ingame_tournament_facade.h"

#include "framework/log/log.h"
#include "meta/game/general_constants.h"

namespace Tarnwick::Pellaro::Tournament {

using Halvene::Log;
using IngameEntry::IMatchEntry;

namespace {
using Round = BackendModel::Tournament::TournamentMatchBalance;

// Falls back to the last round when the index is too high: with 3 rounds, index 3 gives the third.
// The tournament needs at least one round, or at() throws.
const Round& GetRound(const TournamentBalancingData& tournament, int index)
{
    auto& rounds = tournament.MatchesBalances;
    if (index < static_cast<int>(rounds.size())) return rounds.at(static_cast<std::size_t>(index));
    Log::ErrorFormat("There are not enough match balances in tournament with id <b>{0}</b> for index <b>{1}</b>", tournament.TournamentId,
                     index);
    return rounds.at(rounds.size() - 1);
}

// A beginner scores with nearly every shot.
float GetPlayerTeamShotExtraChance(int tournamentIndex, int roundIndex)
{
    if (tournamentIndex > 0) return IngameConstants::ExtraChancePlayerDefault;
    return roundIndex == 0 ? IngameConstants::ExtraChancePlayerFirstTournamentFirstMatch
                           : IngameConstants::ExtraChancePlayerFirstTournament;
}
}  // namespace

void IngameTournamentFacade::StartTournament()
{
    if (!entry_.CanEnterIngame()) return;
    // The bracket comes first, because listeners and Enter read it. The guard keeps a failing
    // listener from stopping the match.
    tournaments_.SetupNewTournamentToStart();
    Engine::Guarded([this] { onTournamentStarted_.Fire(); });
    Enter(&IMatchEntry::StartIngame, tournaments_.GetCurrentArenaId());
}

void IngameTournamentFacade::ProceedWithTournament()
{
    tournaments_.ProceedWithTournament();
    Engine::Guarded([this] { onTournamentProceed_.Fire(); });
    // The next match stays in the arena of the one before, whereas a new cup brings its own.
    Enter(&IMatchEntry::StartNextMatch, entry_.CurrentArenaId());
}

void IngameTournamentFacade::FinishTournament()
{
    Engine::Guarded([this] { onTournamentFinished_.Fire(); });
}

void IngameTournamentFacade::Enter(Start start, std::string arenaId)
{
    auto opponent = tournaments_.GetCurrentOpponentForPlayer();
    // Without an opponent no match starts. The error is already in the log.
    if (!opponent) return;
    auto& tournament = tournaments_.GetBalancing(CurrentTournament().Id);
    // Faked cups count here, so 0 is the first row of the table.
    int index = tournaments_.GetTournamentIndex(tournament.TournamentId, false);
    int roundIndex = CurrentTournament().CurrentRoundIndex;
    auto& round = GetRound(tournament, roundIndex);

    // A copy of the player's strength, adapted to the round: the sum of levels is replaced, health
    // and damage are scaled. With 100 health and a multiplier of 1.2 it becomes 120.
    auto strength = entry_.GetBasePlayerDataForMock();
    strength.CharactersLevelsSum = round.ActorLevelsSum;
    strength.MultiplyHp(round.BaseHpMul);
    strength.MultiplyDamage(round.BaseDamageMul);
    (entry_.*start)(opponent->PlayerData, strength,
                    {std::move(arenaId), index, GetPlayerTeamShotExtraChance(index, roundIndex), round.BotId});
}

}  // namespace Tarnwick::Pellaro::Tournament
