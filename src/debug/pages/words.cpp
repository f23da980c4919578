/*
 * Adds the installer of the debug pages to the engine's known vocabulary.
 */
#include "debug/pages/debug_options_installer.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugPagesWords() { Engine::Vocabulary::Known().Add<DebugOptions::DebugOptionsInstaller>(); }

}  // namespace Tarnwick::Pellaro
