/*
 * Adds the installers for kicks, their targets and super shots to the known vocabulary, all in one
 * call.
 */
#include "engine/templates/vocabulary.h"
#include "match/kicks/kick_installer.h"
#include "match/kicks/super_shot/super_shots_installer.h"
#include "match/kicks/targets/kick_targets_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchKicksWords()
{
    Engine::Vocabulary::Known().Add<Ingame::KickTargetsInstaller, Ingame::KickInstaller, Ingame::SuperShotsInstaller>();
}

}  // namespace Tarnwick::Pellaro
