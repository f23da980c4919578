/*
 * Makes VfxEffect known to the engine's vocabulary of classes.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/effects/vfx_effect.h"

namespace Tarnwick {

void AddToolkitEffectsWords() { Engine::Vocabulary::Known().Add<VfxEffect>(); }

}  // namespace Tarnwick
