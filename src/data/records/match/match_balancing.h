// The balancing tables of match rewards and of the opponents' difficulty.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/match/match_result.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::Match {

struct MatchResultsBalancingData : BalancingData {
    // The level that the row is for; BaseRewards and the multiplier belong to that level.
    int PlayerLevel = 0;
    std::vector<Rewards::RewardData> BaseRewards;
    float ExtraRewardsMultiplier = 0;
    FIELDS(MatchResultsBalancingData, PlayerLevel, BaseRewards, ExtraRewardsMultiplier)
};

// Only draws and defeats have a factor here; there is none for a win. Both default to 0 and not 1,
// so a factor that is never set would wipe out the amounts multiplied by it.
struct MatchResultsSettingsBalancingData : BalancingData {
    float DrawRewardsMultiplier = 0;
    float LoseRewardsMultiplier = 0;
    FIELDS(MatchResultsSettingsBalancingData, DrawRewardsMultiplier, LoseRewardsMultiplier)
};

struct MatchExtraRewardsBalancingData : BalancingData {
    // With rows for 5 and 10, the 15th win takes the row for 5 and the 20th takes the row for 10,
    // because 20 is a multiple of both and the larger count goes first.
    int WonMatchesCount = 0;  // applies when the number of won matches is a multiple of it; if several rows do, the largest
    std::vector<Rewards::RewardData> MainRewards;
    std::vector<Rewards::RewardData> MultipliedRewards;
    FIELDS(MatchExtraRewardsBalancingData, WonMatchesCount, MainRewards, MultipliedRewards)
};

struct MatchFixedExtraRewardsBalancingData : BalancingData {
    // The name differs from WonMatchesCount in the table above, although the two reward lists are
    // named alike. Code that is shared between both tables cannot read the count by one name.
    int WonMatchCount = 0;
    std::vector<Rewards::RewardData> MainRewards;
    std::vector<Rewards::RewardData> MultipliedRewards;
    FIELDS(MatchFixedExtraRewardsBalancingData, WonMatchCount, MainRewards, MultipliedRewards)
};

struct AiBotStreakBalancingData : BalancingData {
    int Streak = 0;
    float LevelMul = 0;
    FIELDS(AiBotStreakBalancingData, Streak, LevelMul)
};

struct AiBotVariationBalancingData : BalancingData {
    int Weight = 0;
    std::string Name;
    float LevelMul = 0;
    int RarityBonus = 0;
    FIELDS(AiBotVariationBalancingData, Weight, Name, LevelMul, RarityBonus)
};

struct AiChangingBalancingData : BalancingData {
    int UpperRange = 0;
    int ChangeStep = 0;
    FIELDS(AiChangingBalancingData, UpperRange, ChangeStep)
};

struct AiDifficultyEntryBalancingData : BalancingData {
    // The key belongs to the table and not to a row, so it is static and stays out of FIELDS.
    static constexpr char BalancingKey[] = "BALANCING_DIFFICULTY_ORDER";
    std::string ContainerName;
    FIELDS(AiDifficultyEntryBalancingData, ContainerName)
};

struct AiExtraChangingBalancingData : BalancingData {
    static constexpr char BalancingKey[] = "BALANCING_AI_EXTRA_CHANGING";
    // The empty braces give None, the enumerator with the value 0, so a row that sets no result
    // matches neither a win, a draw nor a defeat.
    MatchResult ResultType{};
    int ContinuousCount = 0;
    int ExtraChangeStep = 0;
    FIELDS(AiExtraChangingBalancingData, ResultType, ContinuousCount, ExtraChangeStep)
};

}  // namespace Tarnwick::BackendModel::Match
