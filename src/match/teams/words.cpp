/*
 * Adds IngameTeamsInstaller to the engine's vocabulary of known types.
 */
#include "engine/templates/vocabulary.h"
#include "match/teams/ingame_teams_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchTeamsWords() { Engine::Vocabulary::Known().Add<Ingame::IngameTeamsInstaller>(); }

}  // namespace Tarnwick::Pellaro
