// How each kind of shot looks.
#pragma once
#include "match/kicks/records.h"
#include "match/records/camera_shake_data.h"
#include "match/show/ball/ingame_goal_explode_effect_view.h"

#include <map>

namespace Tarnwick::Pellaro::Ingame {

// The look of one kind of shot. Trail and blast may be empty: SetTrail then shows no trail, and
// HandleGoal no blast.
struct ShotSettings {
    Engine::Handle<VfxEffect> BallTrailEffect;
    Engine::Handle<IngameGoalExplodeEffectView> GoalExplodeEffect;
    CameraShakeData GoalCameraShake;
    std::string KickSound;
    Engine::Handle<VfxEffect> KickEffect;             // at the foot; a super shot is staged instead
    Engine::Handle<VfxEffect> FloatingMessageEffect;  // only for the player's team
    FIELDS(ShotSettings, BallTrailEffect, GoalExplodeEffect, GoalCameraShake, KickSound, KickEffect, FloatingMessageEffect)
};

// Settings by shot type, and two blasts that GetExplosion prefers to the shot's own. Types without
// an entry use that of ShotType::Default, which therefore has to exist.
struct ShotSettingsCatalog {
    // The map has the name of its value type, so inside this struct the type needs Ingame:: in
    // front.
    std::map<ShotType, Ingame::ShotSettings> ShotSettings;
    Engine::Handle<IngameGoalExplodeEffectView> LostGoalBlessBoosterGoalExplodeEffect;
    Engine::Handle<IngameGoalExplodeEffectView> FinishingBonusGoalExplodeEffect;

    const Ingame::ShotSettings& GetShotSettings(ShotType type) const;
    IngameGoalExplodeEffectView* GetExplosion(const GoalData& goal) const;
    FIELDS(ShotSettingsCatalog, ShotSettings, LostGoalBlessBoosterGoalExplodeEffect, FinishingBonusGoalExplodeEffect)
};

}  // namespace Tarnwick::Pellaro::Ingame
