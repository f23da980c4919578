#pragma once
#include "data/records/match/match_messages.h"
#include "meta/economy/rewards/rewards_facade.h"

namespace Tarnwick::Pellaro::Match {

using BackendModel::Match::HandleResultResponse;

// The rewards of a match.
struct MatchProvidedRewardsData {
    std::vector<Rewards::RewardResult> RewardResults;  // their amounts are held back until they are shown
    Rewards::AllRewardsData AllRewardsData;
};

// How strong the next opponent is. It follows the player's results.
struct MatchDifficulty {
    std::string AiContainerName;
    int AiIndex = 0;  // rises with the difficulty
    float LevelMul = 0;
    float StreakMul = 0;
    int RarityBonus = 0;
};

struct MatchModel {
    int PlayedMatchesCount = 0;
    int WonMatchesCount = 0;
    MatchDifficulty Difficulty;
    MatchDifficulty PrevDifficulty;

    bool IsFetchingResult = false;
    std::vector<BackendModel::Match::HandleResultParameters> SentResults;     // one after the other
    std::vector<BackendModel::Match::HandleResultParameters> UnheardResults;  // of this cup; not accepted by the backend yet
    std::optional<MatchProvidedRewardsData> LastProvidedRewards;
    ObservableProperty<std::shared_ptr<const HandleResultResponse>> MatchResultResponse;
    ObservableEvent<MatchProvidedRewardsData> OnMatchRewardsProvided;
};

}  // namespace Tarnwick::Pellaro::Match
