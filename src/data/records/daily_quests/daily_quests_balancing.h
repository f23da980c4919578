// The balancing tables of the daily quests.
#pragma once
#include "data/records/general/balancing_data.h"
#include "data/records/rewards/reward_data.h"

namespace Tarnwick::BackendModel::DailyQuests {

// The numbers identify a difficulty and do not rank it: Hard, 68712, is less than Easy, 81247.
// Compare for equality, not with < or >.
enum class DailyQuestDifficulty { None = 0, Easy = 81247, Medium = 90871, Hard = 68712, Ultra = 19871 };
ENUMERATORS(DailyQuestDifficulty, None, Easy, Medium, Hard, Ultra)

enum class DailyQuestType {
    // Zero is also what `Type{}` gives, so a row whose type was not set reads as None.
    None = 0,
    CompleteTutorial = 7981,
    KickOutTheBall = 96812,
    PassTheBallFromTheWallNoTimes = 90701,
    PassTheBallNoTimes = 90124,
    PlayNoMatch = 9091,
    ScoreGaols = 78889,
    ScoreTeamGoal = 23567,
    WinGameWithoutLosingGoal = 12734,
    OpenLootBox = 97891,
    MergeCharacters = 83921,
    UpgradeCharacter = 1124,
    OpenCommonLootBox = 12853,
    OpenRareLootBox = 12345,
    KoNoTimes = 82910,
    KoUnderXSeconds = 81242
};
// Repeats the enumerators by hand, so a new quest type has to be added in both places.
ENUMERATORS(DailyQuestType, None, CompleteTutorial, KickOutTheBall, PassTheBallFromTheWallNoTimes, PassTheBallNoTimes, PlayNoMatch,
            ScoreGaols, ScoreTeamGoal, WinGameWithoutLosingGoal, OpenLootBox, MergeCharacters, UpgradeCharacter, OpenCommonLootBox,
            OpenRareLootBox, KoNoTimes, KoUnderXSeconds)

struct DailyQuestBalancingData : BalancingData {
    // Must be unique in the table: DailyQuestHelper::GetQuestBalancing throws if it meets the
    // requested number twice.
    int Id = 0;
    DailyQuestType Type{};
    // Reached when the progress is equal or greater. With 0, a quest counts as completed before
    // any progress.
    int Goal = 0;
    int Parameter = 0;
    DailyQuestDifficulty Difficulty{};
    std::vector<Rewards::RewardData> Rewards;
    FIELDS(DailyQuestBalancingData, Id, Type, Goal, Parameter, Difficulty, Rewards)
};

struct DailyQuestsSettingsData : BalancingData {  // one record
    int NewQuestInHours = 0;
    int NewQuestsAmount = 0;
    std::vector<int> StartingQuests;
    int QuestRefillWithRvHcAmount = 0;
    int QuestRefillHcAmount = 0;
    int QuestRvRefillPerDay = 0;
    int QuestsMaxAmount = 0;
    // These four caps and the four probabilities below match the difficulties other than None. A
    // new difficulty needs a field in both groups and in the field list.
    int EasyMaxAmount = 0;
    int MediumMaxAmount = 0;
    int HardMaxAmount = 0;
    int UltraMaxAmount = 0;
    float EasyProbability = 0;
    float MediumProbability = 0;
    float HardProbability = 0;
    float UltraProbability = 0;
    FIELDS(DailyQuestsSettingsData, NewQuestInHours, NewQuestsAmount, StartingQuests, QuestRefillWithRvHcAmount, QuestRefillHcAmount,
           QuestRvRefillPerDay, QuestsMaxAmount, EasyMaxAmount, MediumMaxAmount, HardMaxAmount, UltraMaxAmount, EasyProbability,
           MediumProbability, HardProbability, UltraProbability)
};

}  // namespace Tarnwick::BackendModel::DailyQuests
