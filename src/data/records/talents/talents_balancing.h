// The balancing tables of the hero's perks and skills.
#pragma once
#include "data/records/general/balancing_data.h"
#include "engine/description/names.h"

#include <string>

namespace Tarnwick::BackendModel::Talents {

enum class PerkType {
    None = 0,
    Sprint = 18092,
    Stamina = 32115,
    Shot = 78861,
    Pass = 10972,
    Tackles = 67816,
    HpBonus = 89100,
    DamageBonus = 313138
};
ENUMERATORS(PerkType, None, Sprint, Stamina, Shot, Pass, Tackles, HpBonus, DamageBonus)

namespace PerkTypeExtensions {
// Strengthens the whole team, not the hero's own statistics.
constexpr bool IsTeamBonus(PerkType type) { return type == PerkType::DamageBonus || type == PerkType::HpBonus; }
}  // namespace PerkTypeExtensions

struct PerkBalancingData : BalancingData {
    int Level = 0;
    Talents::PerkType PerkType{};
    int BonusAmount = 0;
    int ScCost = 0;  // soft currency
    FIELDS(PerkBalancingData, Level, PerkType, BonusAmount, ScCost)
};

struct SkillBalancingData : BalancingData {
    std::string Id;
    int Level = 0;
    int StCost = 0;  // skill tokens
    FIELDS(SkillBalancingData, Id, Level, StCost)
};

}  // namespace Tarnwick::BackendModel::Talents
