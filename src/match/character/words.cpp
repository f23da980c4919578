/*
 * Makes the installers of the match's characters known to the engine's shared vocabulary. A new
 * installer that is to be found there has to be added to this list.
 */
#include "engine/templates/vocabulary.h"
#include "match/character/boosts/ingame_boosts_installer.h"
#include "match/character/ingame_characters_installer.h"
#include "match/character/stats/actors_stats_installer.h"
#include "match/character/tackles/tackle_targets_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchCharacterWords()
{
    using namespace Ingame;
    Engine::Vocabulary::Known().Add<ActorsStatsInstaller, IngameBoostsInstaller, TackleTargetsInstaller, IngameCharactersInstaller>();
}

}  // namespace Tarnwick::Pellaro
