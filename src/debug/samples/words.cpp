#include "debug/samples/reward_shelf.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugSamplesWords() { Engine::Vocabulary::Known().Add<RewardShelf>(); }

}  // namespace Tarnwick::Pellaro
