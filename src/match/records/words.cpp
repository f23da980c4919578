/*
 * Adds the installer of match steps and teams to the engine's vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "match/records/match_steps_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchRecordsWords() { Engine::Vocabulary::Known().Add<Ingame::MatchStepsInstaller>(); }

}  // namespace Tarnwick::Pellaro
