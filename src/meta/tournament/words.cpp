/*
 * Makes both tournament installers known to the engine's vocabulary through one function for this
 * folder.
 */
#include "engine/templates/vocabulary.h"
#include "meta/tournament/tournament_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaTournamentWords() { Engine::Vocabulary::Known().Add<Tournament::TournamentInstaller, Tournament::IngameTournamentInstaller>(); }

}  // namespace Tarnwick::Pellaro
