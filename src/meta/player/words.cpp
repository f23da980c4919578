/*
 * Makes the skill settings classes and the installers of the player's features known to the
 * engine's registries, in one call that covers both.
 */
#include "engine/description/classes.h"
#include "engine/templates/vocabulary.h"
#include "meta/player/boosts/boosts_installer.h"
#include "meta/player/hero/club_installer.h"
#include "meta/player/hero/hero_installer.h"
#include "meta/player/profile/player_installer.h"
#include "meta/player/talents/talents_installer.h"

namespace Tarnwick::Pellaro {

namespace {
// The fold over the comma operator registers the classes of the pack one after another, each as a
// kind of SkillSettings.
template <class... Skills> void AddSkills() { (Engine::Classes::Known().Add<Skills>().template As<Talents::SkillSettings>(), ...); }
}  // namespace

void AddMetaPlayerWords()
{
    using namespace Talents;
    AddSkills<AbilitySettings, AdrenalineSkillSettings, CriticalSkillSettings, HpAndDamageBonusSkillSettings, OneTouchBonusSettings,
              SuperShotBonusSettings>();
    Engine::Vocabulary::Known()
        .Add<Boosts::BoostsInstaller, Club::ClubInstaller, Hero::HeroInstaller, Player::PlayerInstaller, TalentsInstaller>();
}

}  // namespace Tarnwick::Pellaro
