// The player's record of matches, and how strong the opponents are at present.
#pragma once
#include "data/records/match/match_result.h"
#include "data/records/rewards/all_rewards_data.h"

namespace Tarnwick::BackendModel::Match {

struct MatchUserData {
    int PlayedMatchesCount = 0;
    int WonMatchesCount = 0;
    MatchResult LastResult{};
    int SameResultStreak = 0;  // up with repeated wins, down with other repeated results
    int CurrentAiIndex = 0;    // in the order of difficulties
    float CurrentLevelMul = 0;
    int CurrentRarityBonus = 0;
    std::optional<std::string> CurrentAiContainerName;
    float CurrentStreakLevelMul = 0;
    std::shared_ptr<Rewards::AllRewardsData> ProvidedRewards;  // of the last match
    int SameResultContinuousCount = 0;
    bool ConsumedFreeExtraTime = false;

    std::optional<MatchUserData> CreateDiff(const MatchUserData& previous) const;  // the whole record if anything has changed
    FIELDS(MatchUserData, PlayedMatchesCount, WonMatchesCount, LastResult, SameResultStreak, CurrentAiIndex, CurrentLevelMul,
           CurrentRarityBonus, CurrentAiContainerName, CurrentStreakLevelMul, ProvidedRewards, SameResultContinuousCount,
           ConsumedFreeExtraTime)
};

}  // namespace Tarnwick::BackendModel::Match
