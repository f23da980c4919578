#pragma once
#include "data/records/tournament/tournament_balancing.h"
#include "meta/game/balancing/balancing_facade.h"
#include "meta/player/profile/player_facade.h"
#include "meta/tournament/tournament_model.h"
#include "toolkit/storage/storage_facade.h"

namespace Tarnwick::Pellaro::Tournament {

using BackendModel::Tournament::TournamentBalancingData;
struct TournamentBalancingProvider : BalancingProviderBase<TournamentBalancingData> {
    static constexpr std::string_view Key = "TournamentBalancing";
};

// The cups: which one comes next, and the bracket of the one that is played. IngameTournamentFacade plays its matches.
class TournamentFacade : public Engine::Kernel {
public:
    TournamentFacade(Engine::Container& module, TournamentModel& model, StorageFacade& storage, const BalancingFacade& balancing,
                     const Player::PlayerFacade& player);

    int PlayedTournaments() const { return model_.PlayedTournamentsCount; }  // lost ones, too

    // The cup that is played, or was the last one. Without rounds until the first has begun.
    const TournamentData& CurrentTournament() const { return model_.CurrentTournament; }
    const TournamentRoundData& CurrentRound() const { return CurrentTournament().CurrentRound(); }
    bool IsCurrentRoundFinal() const { return CurrentTournament().IsCurrentRoundFinal(); }
    const TournamentMatchData* TryGetPlayerCurrentMatch() const;
    Competitor GetCurrentOpponentForPlayer() const;  // none when he is out
    TournamentProvidedRewardsResult& CurrentTournamentProvidedRewards() { return model_.CurrentTournamentProvidedRewards; }

    void SetupNewTournamentToStart();
    void ProceedWithTournament();                                               // the player has won his match
    const TournamentRoundData* TryProceedWithTournament_Debug(bool playerWin);  // the next round, or none after the final

    // The cup that is to be played next, and all others by their identifiers.
    const TournamentBalancingData& GetTournamentToPlayBalancing() const { return GetBalancing(model_.TournamentIdToPlay); }
    int GetCurrentTournamentIndex(bool excludeFake) const { return GetTournamentIndex(model_.TournamentIdToPlay, excludeFake); }
    const std::string& GetCurrentArenaId() const { return GetTournamentToPlayBalancing().ArenaId; }
    const TournamentBalancingData& GetBalancing(const std::string& id) const;  // of an unknown one: the first
    const TournamentBalancingData& GetPreviousTournamentBalancingData(const std::string& id) const;
    int GetTournamentIndex(const std::string& id, bool excludeFake) const;  // of an unknown one: behind the last
    const Rewards::RewardData* TryGetMainReward(const std::string& id) const { return GetBalancing(id).TryGetMainReward(); }

    // The cup that was won, until the player has been shown what it opens.
    const std::optional<TournamentWinResultData>& PendingTournamentWinResult() const { return model_.PendingWinResult; }
    void ClearPendingResult();

private:
    TournamentModel& model_;
    StorageFacade& storage_;
    const Player::PlayerFacade& player_;
    TournamentBalancingProvider tournaments_;
};

}  // namespace Tarnwick::Pellaro::Tournament
