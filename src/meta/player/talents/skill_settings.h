// The skills that the hero can learn, as designers set them up. Some have numbers of their own; the others only switch something on:
// "one_touch", "wall_pass", "sliding_tackle", "super_shot", "starting_boost".
#pragma once
#include "engine/look/sprite.h"
#include "meta/game/tutorials.h"

#include <string>

namespace Tarnwick::Pellaro::Talents {

struct TalentSettings {
    std::string Name;
    Engine::Sprite Icon;
    FIELDS(TalentSettings, Name, Icon)
};

struct SkillSettings : TalentSettings {
    std::string Id;
    std::string Description;
    std::string Play;                         // a template that shows what it does
    Tutorial::TutorialRunnerType Practice{};  // None if it needs no practice

    virtual ~SkillSettings() = default;
    FIELDS_OF(TalentSettings, SkillSettings, Id, Description, Play, Practice)

protected:
    SkillSettings() = default;
};

struct AbilitySettings : SkillSettings {
    FIELDS_OF(SkillSettings, AbilitySettings)
};
struct AdrenalineSkillSettings : SkillSettings {  // "adrenaline"
    float NormalizedHealthLeft = 0.25f;           // a team with at most this share of its health has adrenaline
    float DamageMultiplier = 1.25f;
    FIELDS_OF(SkillSettings, AdrenalineSkillSettings, NormalizedHealthLeft, DamageMultiplier)
};
struct CriticalSkillSettings : SkillSettings {  // "critical_base"
    float BaseChanceToCritical = 0;
    float BaseDamageMultiplier = 0;
    FIELDS_OF(SkillSettings, CriticalSkillSettings, BaseChanceToCritical, BaseDamageMultiplier)
};
struct HpAndDamageBonusSkillSettings : SkillSettings {  // "hp_and_damage_bonus_1"
    float BonusMultiplier = 1.1f;
    FIELDS_OF(SkillSettings, HpAndDamageBonusSkillSettings, BonusMultiplier)
};
struct OneTouchBonusSettings : SkillSettings {  // "one_touch_bonus_1"
    float DamageBonus = 0;                      // added to the damage, as a share of it; likewise in SuperShotBonusSettings
    FIELDS_OF(SkillSettings, OneTouchBonusSettings, DamageBonus)
};
struct SuperShotBonusSettings : SkillSettings {  // "super_shot_bonus_1"
    float DamageBonus = 0;
    FIELDS_OF(SkillSettings, SuperShotBonusSettings, DamageBonus)
};

}  // namespace Tarnwick::Pellaro::Talents
