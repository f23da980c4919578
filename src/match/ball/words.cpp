/*
 * Adds the ball installer to the engine's shared vocabulary when AddMatchBallWords is called.
 */
#include "engine/templates/vocabulary.h"
#include "match/ball/balls_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchBallWords() { Engine::Vocabulary::Known().Add<Ingame::BallsInstaller>(); }

}  // namespace Tarnwick::Pellaro
