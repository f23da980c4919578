/*
 * Adds the league's main installer and the one for loading to the vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "meta/league/league_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaLeagueWords() { Engine::Vocabulary::Known().Add<League::LeagueInstaller, League::PreInitLeagueFacadeInstaller>(); }

}  // namespace Tarnwick::Pellaro
