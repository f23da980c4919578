// Advantages that a team can have in a match. Code that they influence asks IngameBoostsFacade. ValueOne and ValueTwo are their strengths.
#pragma once
#include "engine/description/names.h"
#include "engine/look/sprite.h"

#include <string>

namespace Tarnwick::Pellaro::Boosts {

enum class BoostType {
    None = 0,
    HpBonusTierOne = 73827,
    DamageBonusTierOne = 90124,
    SpeedBonus = 9123,
    CriticalBonus = 64512,
    GoalkeeperBonus = 89012,
    ShootingDistanceBonus = 9012,
    ShotRecovery = 90123,
    GoalLostBless = 78891,
    KickOutSpeedBoost = 31902,
    PiercingShot = 89081,
    OpponentFreeze = 28781,
    ReceivingPush = 91072,
    Magnet = 51677,
    Invincibility = 11211,
    QuickRecovery = 32131,
    Regeneration = 32132,
    SmallerGoal = 78102,
    BiggerGoal = 90186,
    ExtraStunTackle = 98342,
    FinishingBonus = 17531,
    Healing = 123094
};
ENUMERATORS(BoostType, None, HpBonusTierOne, DamageBonusTierOne, SpeedBonus, CriticalBonus, GoalkeeperBonus, ShootingDistanceBonus,
            ShotRecovery, GoalLostBless, KickOutSpeedBoost, PiercingShot, OpponentFreeze, ReceivingPush, Magnet, Invincibility,
            QuickRecovery, Regeneration, SmallerGoal, BiggerGoal, ExtraStunTackle, FinishingBonus, Healing)

enum class BoostNature { None = 0, Red = 21356, Green = 74562, Blue = 56199, Yellow = 89416, Orange = 76901 };
ENUMERATORS(BoostNature, None, Red, Green, Blue, Yellow, Orange)

struct BoostSettings {
    bool IsOneLifeBoost = false;  // only where health carries over from match to match
    Boosts::BoostType BoostType{};
    Boosts::BoostNature BoostNature{};
    std::string DisplayName;
    std::string Description;
    Engine::Sprite Icon;
    int UnlockTournamentIndex = 0;
    int UnlockRoundIndex = 0;
    float ValueOne = 0;
    float ValueTwo = 0;
    Boosts::BoostType RequiredBoostType{};  // which the team must already have

    FIELDS(BoostSettings, IsOneLifeBoost, BoostType, BoostNature, DisplayName, Description, Icon, UnlockTournamentIndex, UnlockRoundIndex,
           ValueOne, ValueTwo, RequiredBoostType)
};

}  // namespace Tarnwick::Pellaro::Boosts
