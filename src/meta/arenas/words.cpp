/*
 * Makes the arenas installer known to the engine's vocabulary when called.
 */
#include "engine/templates/vocabulary.h"
#include "meta/arenas/arenas_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaArenasWords() { Engine::Vocabulary::Known().Add<Arenas::ArenasInstaller>(); }

}  // namespace Tarnwick::Pellaro
