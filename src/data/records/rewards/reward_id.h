// The kinds of rewards. Their numbers are stored.
#pragma once
#include "engine/description/names.h"

namespace Tarnwick::BackendModel::Rewards {

enum class RewardId {
    None = 0,
    CurrencySc = 87123,
    CurrencyHc = 25619,
    CurrencySkillTokens = 90723,
    ChestKeyCommon = 56278,
    ChestKeyRare = 91283,
    Exp = 91214,
    CurrencyEnergy = 73912,
    SeasonPoints = 79812,
    Character = 45671,
    CharacterAtPosition = 91001,
    CharacterRandom = 81991,
    TrainingBookDefender = 12091,
    TrainingBookLeftWinger = 67321,
    TrainingBookRightWinger = 11724,
    TrainingBookGoalie = 124,
    TrainingBookRandom = 53101,
    LeaguePoints = 75139,
    ArenaStage = 9137,
    LootBoxCommon = 80214,
    LootBoxRare = 81241,
    LootBoxEpic = 98210,
    VanityItem = 17421
};
ENUMERATORS(RewardId, None, CurrencySc, CurrencyHc, CurrencySkillTokens, ChestKeyCommon, ChestKeyRare, Exp, CurrencyEnergy, SeasonPoints,
            Character, CharacterAtPosition, CharacterRandom, TrainingBookDefender, TrainingBookLeftWinger, TrainingBookRightWinger,
            TrainingBookGoalie, TrainingBookRandom, LeaguePoints, ArenaStage, LootBoxCommon, LootBoxRare, LootBoxEpic, VanityItem)

namespace RewardIdExtensions {
constexpr bool IsCharacterReward(RewardId id)
{
    return id == RewardId::Character || id == RewardId::CharacterRandom || id == RewardId::CharacterAtPosition;
}
}  // namespace RewardIdExtensions

}  // namespace Tarnwick::BackendModel::Rewards
