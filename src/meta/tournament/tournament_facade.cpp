/*
 * Keeps the current cup in the model and looks up cups in the balancing table. A cup begins with
 * SetupNewTournamentToStart, which fills the bracket with the player and made-up opponents, and
 * each call of ProceedWithTournament then decides one round. The lookups by id do not fail on an
 * unknown id but fall back to a cup that exists.
 */
#include "meta/tournament/tournament_facade.h"

#include "framework/log/log.h"
#include "meta/tournament/tournament_bracket.h"

namespace Tarnwick::Pellaro::Tournament {

using Halvene::Log;

namespace {
constexpr int levelsAround = 3;  // how far opponents may be below the player's level; above it, one less
}

TournamentFacade::TournamentFacade(Engine::Container& module, TournamentModel& model, StorageFacade& storage,
                                   const BalancingFacade& balancing, const Player::PlayerFacade& player)
    : Kernel(module),
      model_(model),
      storage_(storage),
      player_(player),
      tournaments_(balancing.GetBalancing<TournamentBalancingProvider>())
{
    // Loads the saved state during construction, so the getters can be used from the start.
    storage_.LoadDataToConsumer(TournamentModel::SaveKey, model_, model_);
}

const TournamentMatchData* TournamentFacade::TryGetPlayerCurrentMatch() const
{
    // CurrentRound throws when there are no rounds.
    if (CurrentTournament().Rounds.empty()) return nullptr;
    auto& matches = CurrentRound().Matches;
    auto found = std::ranges::find_if(matches, &TournamentMatchData::HasPlayer);
    // Points into the model, so it must not be kept once a new cup is set up.
    return found == matches.end() ? nullptr : &*found;
}

Competitor TournamentFacade::GetCurrentOpponentForPlayer() const
{
    // The result shares ownership, so the opponent stays valid even if the bracket is replaced.
    if (auto* match = TryGetPlayerCurrentMatch()) return match->TeamOne->IsPlayer ? match->TeamTwo : match->TeamOne;
    Log::Error("There was no match in current round including player");
    return nullptr;
}

void TournamentFacade::SetupNewTournamentToStart()
{
    auto& tournament = GetTournamentToPlayBalancing();
    int level = player_.PlayerData().Level();
    // The bracket holds a copy of the player's data as it is now. The flag marks the one
    // competitor that is the player; the made-up ones leave it false.
    std::vector<Competitor> competitors{std::make_shared<CompetitorData>(player_.PlayerData(), true)};
    // The shift is done before the comparison. Each round halves the field, so 3 rounds need 8
    // competitors.
    while (competitors.size() < std::size_t{1} << tournament.MatchesBalances.size()) {
        // The upper bound is excluded: level 5 gives 2 to 7. Near the bottom the range is cut at
        // 0, so level 1 gives 0 to 3.
        auto somebody = Player::PlayerMockProperties::Any({std::max(level - levelsAround, 0), level + levelsAround});
        competitors.push_back(std::make_shared<CompetitorData>(player_.CreateMock(somebody)));
    }
    model_.CurrentTournament = {tournament.TournamentId, MakeRounds(competitors), 0, tournament.IsFaked};
    // Must come before the assignment, which discards the record of what there is to release.
    model_.CurrentTournamentProvidedRewards.ReleaseAll();
    model_.CurrentTournamentProvidedRewards = {};
}

void TournamentFacade::ProceedWithTournament()
{
    if (!TryProceedWithTournament_Debug(true)) Log::Error("Couldn't proceed with tournament");
}

const TournamentRoundData* TournamentFacade::TryProceedWithTournament_Debug(bool playerWin)
{
    // FinishCurrentRound needs a next round, so the final is turned away here. A cup without
    // rounds is turned away too.
    if (IsCurrentRoundFinal()) {
        Log::Error("Tournament is over!");
        return nullptr;
    }
    FinishCurrentRound(model_.CurrentTournament, playerWin);
    return &CurrentRound();
}

const TournamentBalancingData& TournamentFacade::GetBalancing(const std::string& id) const
{
    auto found = std::ranges::find(tournaments_.Data(), id, &TournamentBalancingData::TournamentId);
    if (found != tournaments_.end()) return *found;
    Log::ErrorFormat("There is no tournament with id {0}", id);
    // The table must have at least one row, or at() throws.
    return tournaments_.Data().at(0);
}

const TournamentBalancingData& TournamentFacade::GetPreviousTournamentBalancingData(const std::string& id) const
{
    int last = static_cast<int>(tournaments_.Data().size()) - 1;
    // The first cup has no predecessor and gives itself: 0 - 1 is raised to 0. An unknown id has
    // the index one past the end and so gives the last cup.
    return tournaments_.Data().at(static_cast<std::size_t>(std::clamp(GetTournamentIndex(id, false) - 1, 0, last)));
}

int TournamentFacade::GetTournamentIndex(const std::string& id, bool excludeFake) const
{
    int index = 0;
    for (auto& tournament : tournaments_) {
        // With a faked cup F before A and B, the index of B is 2, or 1 if fakes are left out. The
        // id of F itself then matches nothing, and the result is the number of real cups.
        if (excludeFake && tournament.IsFaked) continue;
        if (tournament.TournamentId == id) break;
        ++index;
    }
    return index;
}

void TournamentFacade::ClearPendingResult()
{
    model_.PendingWinResult.reset();
    // Saved at once, so that the result does not come back after a restart.
    storage_.SaveData(TournamentModel::SaveKey, model_);
}

}  // namespace Tarnwick::Pellaro::Tournament
