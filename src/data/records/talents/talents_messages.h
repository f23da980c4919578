// Backend functions of the hero's talents.
#pragma once
#include "data/records/general/request_parameters.h"

namespace Tarnwick::BackendModel::Talents {

namespace TalentsConstants {
inline constexpr char PurchasePerkMethodName[] = "TalentsPurchasePerk";
inline constexpr char PurchaseSkillMethodName[] = "TalentsPurchaseSkill";
inline constexpr char DebugUnlockAllPerksAndSkillsMethodName[] = "Debug_TalentsUnlockAllPerksAndSkills";
}  // namespace TalentsConstants

struct PurchasePerkParameters : RequestParameters {
    int PerkIndex = 0;

    explicit PurchasePerkParameters(int perkIndex = 0) : PerkIndex(perkIndex) {}
    FIELDS_OF(RequestParameters, PurchasePerkParameters, PerkIndex)
};
struct PurchasePerkResponseData {
    int ConsumedSc = 0;  // soft currency
    FIELDS(PurchasePerkResponseData, ConsumedSc)
};

struct PurchaseSkillParameters : RequestParameters {
    int SkillIndex = 0;

    explicit PurchaseSkillParameters(int skillIndex = 0) : SkillIndex(skillIndex) {}
    FIELDS_OF(RequestParameters, PurchaseSkillParameters, SkillIndex)
};

}  // namespace Tarnwick::BackendModel::Talents
