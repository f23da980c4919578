/*
 * Adds the installers of the pitch and of its goals to the vocabulary for scenes and templates.
 */
#include "engine/templates/vocabulary.h"
#include "match/pitch/goals/ingame_goals_installer.h"
#include "match/pitch/pitch_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchPitchWords() { Engine::Vocabulary::Known().Add<Ingame::PitchInstaller, Ingame::IngameGoalsInstaller>(); }

}  // namespace Tarnwick::Pellaro
