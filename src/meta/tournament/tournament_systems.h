/*
 * Two systems that write to the shared TournamentModel. One compares the cup id in each backend
 * record with the id from the record before, and stores a pending win when it has changed. The
 * other appends the rewards of each match as they are announced.
 */
#pragma once
#include "meta/game/backend_record.h"
#include "meta/match/match_facade.h"
#include "meta/tournament/tournament_facade.h"

namespace Tarnwick::Pellaro::Tournament {

// Follows the player from cup to cup. When the next cup opens, the player has won the previous one.
class TournamentHandleBackendDataSystem : public BackendRecordSystem<&Backend::UserData::TournamentUserData> {
public:
    TournamentHandleBackendDataSystem(Backend::BackendFacade& backend, TournamentModel& model, const TournamentFacade& tournaments,
                                      StorageFacade& storage)
        : BackendRecordSystem(backend),
          model_(model),
          tournaments_(tournaments),
          storage_(storage)
    {
    }

private:
    void Take(const Data& tournaments) override
    {
        model_.PlayedTournamentsCount = tournaments.PlayedTournamentsCount;
        // Stores the new id and hands back the old one in a single step; a missing id becomes an
        // empty string. After "a" then "b", previous is "a", and that is the cup reported as won.
        auto previous = std::exchange(model_.TournamentIdToPlay, tournaments.CurrentTournamentId.value_or(""));
        // The id is not saved, so previous is empty for the first record after a start and no win
        // is derived from it.
        if (previous.empty() || previous == model_.TournamentIdToPlay || tournaments_.GetBalancing(previous).IsFaked) return;
        model_.PendingWinResult = {previous};
        // Saved at once: after a restart the old id is gone and the win could not be derived
        // again.
        storage_.SaveData(TournamentModel::SaveKey, model_);
    }

    TournamentModel& model_;
    const TournamentFacade& tournaments_;
    StorageFacade& storage_;
};

class TournamentObserveMatchRewardsSystem : public Engine::IInitializable {
public:
    TournamentObserveMatchRewardsSystem(TournamentModel& model, const Match::MatchFacade& matches) : model_(model), matches_(matches) {}
    void Initialize() override { matches_.OnMatchRewardsProvided().Subscribe({this, &TournamentObserveMatchRewardsSystem::Add}); }

private:
    void Add(const Match::MatchProvidedRewardsData& provided)
    {
        model_.CurrentTournamentProvidedRewards.AddRewardsData(provided.RewardResults, provided.AllRewardsData);
    }

    TournamentModel& model_;
    const Match::MatchFacade& matches_;
};

}  // namespace Tarnwick::Pellaro::Tournament
