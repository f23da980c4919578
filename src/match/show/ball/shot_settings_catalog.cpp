/*
 * Picks the look of a shot and the blast of a goal, where damage that was removed or increased
 * goes before the kind of shot.
 */
#include "match/show/ball/shot_settings_catalog.h"

#include "framework/log/log.h"

namespace Tarnwick::Pellaro::Ingame {

const Ingame::ShotSettings& ShotSettingsCatalog::GetShotSettings(ShotType type) const
{
    auto found = ShotSettings.find(type);
    if (found != ShotSettings.end()) return found->second;
    Halvene::Log::InfoFormat(
        "There are no settings for shot type {0}. It's ok if there was no shot but there was a goal (like ball bounced of gk)",
        Engine::TextOf(type));
    // Throws if the map has no entry for Default.
    return ShotSettings.at(ShotType::Default);
}

IngameGoalExplodeEffectView* ShotSettingsCatalog::GetExplosion(const GoalData& goal) const
{
    if (goal.Damage.IsDamageRemoved()) return LostGoalBlessBoosterGoalExplodeEffect.Get();
    // Base 2 and dealt 3 give this blast, equal values the shot's own.
    if (goal.Damage.BaseDamage < goal.Damage.DealtDamage) return FinishingBonusGoalExplodeEffect.Get();
    return GetShotSettings(goal.ShotType).GoalExplodeEffect.Get();
}

}  // namespace Tarnwick::Pellaro::Ingame
