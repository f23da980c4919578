#pragma once
#include "meta/match/match_model.h"
#include "meta/tournament/tournament_data.h"
#include "toolkit/storage/save_data.h"

namespace Tarnwick::Pellaro::Tournament {

// What the player has won since the cup began. The menu's counters rise once the player has seen it.
class TournamentProvidedRewardsResult {
public:
    int Count() const { return static_cast<int>(results_.size()); }
    const std::vector<Rewards::RewardResult>& RewardResults() const { return results_; }
    const Rewards::AllRewardsData& AllRewardsData() const { return rewards_; }

    void AddRewardsData(const std::vector<Rewards::RewardResult>& results, const Rewards::AllRewardsData& rewards);
    void RemoveResult(const Rewards::RewardResult& result);
    void ReleaseAll();  // lets counters show what is still held back, and clears the results

    bool HasPendingRewards() const { return !isFlyRewardAnimationStarted_; }
    bool IsFlyRewardAnimationStarted() const { return isFlyRewardAnimationStarted_; }
    bool IsFlyRewardAnimationFinished() const { return isFlyRewardAnimationFinished_; }
    void MarkFlyAnimationStarted() { isFlyRewardAnimationStarted_ = true; }
    void MarkFlyAnimationFinished() { isFlyRewardAnimationFinished_ = true; }

private:
    std::vector<Rewards::RewardResult> results_;
    Rewards::AllRewardsData rewards_;
    bool isFlyRewardAnimationStarted_ = false;
    bool isFlyRewardAnimationFinished_ = false;
};

struct TournamentWinResultData {
    std::string ID;  // of the cup
    FIELDS(TournamentWinResultData, ID)
};

struct TournamentModel : SaveDataBase, ISaveConsumer<TournamentModel> {
    static constexpr auto SaveKey = "TournamentModel";

    TournamentData CurrentTournament;
    std::string TournamentIdToPlay;
    int PlayedTournamentsCount = 0;
    TournamentProvidedRewardsResult CurrentTournamentProvidedRewards;
    std::optional<TournamentWinResultData> PendingWinResult;  // the only member that is saved

    void Setup(TournamentModel* loaded, TournamentModel&) override
    {
        if (loaded) PendingWinResult = loaded->PendingWinResult;
    }
    FIELDS_OF(SaveDataBase, TournamentModel, PendingWinResult)
};

}  // namespace Tarnwick::Pellaro::Tournament
