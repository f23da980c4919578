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

// The cups: which one comes next, and the bracket of the current one. IngameTournamentFacade plays its matches.
class TournamentFacade : public Engine::Kernel {
public:
    TournamentFacade(Engine::Container& module, TournamentModel& model, StorageFacade& storage, const BalancingFacade& balancing,
                     const Player::PlayerFacade& player);

    int PlayedTournaments() const { return model_.PlayedTournamentsCount; }  // including lost ones

    // The current cup, or else the last one. It has no rounds until the first cup begins.
    const TournamentData& CurrentTournament() const { return model_.CurrentTournament; }
    const TournamentRoundData& CurrentRound() const { return CurrentTournament().CurrentRound(); }
    bool IsCurrentRoundFinal() const { return CurrentTournament().IsCurrentRoundFinal(); }
    const TournamentMatchData* TryGetPlayerCurrentMatch() const;
    Competitor GetCurrentOpponentForPlayer() const;  // null, and an error in the log, if the player is out
    TournamentProvidedRewardsResult& CurrentTournamentProvidedRewards() { return model_.CurrentTournamentProvidedRewards; }

    void SetupNewTournamentToStart();
    void ProceedWithTournament();                                               // call it when the player has won a match
    const TournamentRoundData* TryProceedWithTournament_Debug(bool playerWin);  // the next round, or null after the final

    // The cup to play next, and any cup by its id.
    const TournamentBalancingData& GetTournamentToPlayBalancing() const { return GetBalancing(model_.TournamentIdToPlay); }
    int GetCurrentTournamentIndex(bool excludeFake) const { return GetTournamentIndex(model_.TournamentIdToPlay, excludeFake); }
    const std::string& GetCurrentArenaId() const { return GetTournamentToPlayBalancing().ArenaId; }
    const TournamentBalancingData& GetBalancing(const std::string& id) const;  // the first one if the id is unknown
    const TournamentBalancingData& GetPreviousTournamentBalancingData(const std::string& id) const;
    int GetTournamentIndex(const std::string& id, bool excludeFake) const;  // one past the last if the id is unknown
    const Rewards::RewardData* TryGetMainReward(const std::string& id) const { return GetBalancing(id).TryGetMainReward(); }

    // The cup that was won last, until the player has been shown what it unlocks.
    const std::optional<TournamentWinResultData>& PendingTournamentWinResult() const { return model_.PendingWinResult; }
    void ClearPendingResult();

private:
    TournamentModel& model_;
    StorageFacade& storage_;
    const Player::PlayerFacade& player_;
    TournamentBalancingProvider tournaments_;
};

}  // namespace Tarnwick::Pellaro::Tournament
