// The balancing tables of the team characters and of the hero.
#pragma once
#include "data/records/characters/character_statistics_data.h"
#include "data/records/characters/character_type.h"
#include "data/records/characters/rarity_type.h"
#include "data/records/general/balancing_data.h"

#include <string>

namespace Tarnwick::BackendModel::Characters {

struct CharacterBalancingData : BalancingData {
    std::string Id;
    std::string Name;
    CharacterType Type{};
    CharacterNature Nature{};
    CharacterBodyType BodyType{};
    int Sprint = 0;
    int Stamina = 0;
    int Shot = 0;
    int Pass = 0;
    int Tackles = 0;

    CharacterStatisticsData Stats() const { return {{Sprint}, {Stamina}, {Shot}, {Pass}, {Tackles}, {0}, {0}}; }
    FIELDS(CharacterBalancingData, Id, Name, Type, Nature, BodyType, Sprint, Stamina, Shot, Pass, Tackles)
};

struct CharacterBodyTypeBalancingData : BalancingData {
    CharacterBodyType BodyType{};
    float SprintMul = 0;
    float StaminaMul = 0;
    float ShotMul = 0;
    float PassMul = 0;
    float TacklesMul = 0;
    FIELDS(CharacterBodyTypeBalancingData, BodyType, SprintMul, StaminaMul, ShotMul, PassMul, TacklesMul)
};

struct CharacterLevelBalancingData : BalancingData {
    Pellaro::RarityType MaxRarity{};
    int Level = 0;
    int LevelUpSoftCurrencyCost = 0;
    int LevelUpExperienceReward = 0;
    int LevelUpTrainingBooksCost = 0;
    int HpUpgrade = 0;
    int DamageUpgrade = 0;
    int SprintUpgrade = 0;
    int StaminaUpgrade = 0;
    int ShotUpgrade = 0;
    int PassUpgrade = 0;
    int TacklesUpgrade = 0;
    FIELDS(CharacterLevelBalancingData, MaxRarity, Level, LevelUpSoftCurrencyCost, LevelUpExperienceReward, LevelUpTrainingBooksCost,
           HpUpgrade, DamageUpgrade, SprintUpgrade, StaminaUpgrade, ShotUpgrade, PassUpgrade, TacklesUpgrade)
};

struct CharacterNatureBalancingData : BalancingData {
    CharacterNature NatureType{};
    float HpMultiplier = 0;
    float DamageMultiplier = 0;
    FIELDS(CharacterNatureBalancingData, NatureType, HpMultiplier, DamageMultiplier)
};

struct CharacterRarityBalancingData : BalancingData {
    Pellaro::RarityType Rarity{};
    int PrevRarityCards = 0;
    int HpBonus = 0;
    int DamageBonus = 0;
    int SprintBonus = 0;
    int StaminaBonus = 0;
    int ShotBonus = 0;
    int PassBonus = 0;
    int TacklesBonus = 0;
    FIELDS(CharacterRarityBalancingData, Rarity, PrevRarityCards, HpBonus, DamageBonus, SprintBonus, StaminaBonus, ShotBonus, PassBonus,
           TacklesBonus)
};

}  // namespace Tarnwick::BackendModel::Characters

namespace Tarnwick::Backend::Shared {

struct HeroBalancingData : Tarnwick::BackendModel::BalancingData {
    int Sprint = 0;
    int Stamina = 0;
    int Shot = 0;
    int Pass = 0;
    int Tackles = 0;
    int HpBonus = 0;
    int DamageBonus = 0;

    Tarnwick::BackendModel::Characters::CharacterStatisticsData Stats() const
    {
        return {{Sprint}, {Stamina}, {Shot}, {Pass}, {Tackles}, {HpBonus}, {DamageBonus}};
    }
    FIELDS(HeroBalancingData, Sprint, Stamina, Shot, Pass, Tackles, HpBonus, DamageBonus)
};

}  // namespace Tarnwick::Backend::Shared
