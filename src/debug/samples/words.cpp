#include "debug/samples/reward_gift.h"
#include "debug/samples/reward_shelf.h"
#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugSamplesWords() { Engine::Vocabulary::Known().Add<RewardGift, RewardShelf>(); }

}  // namespace Tarnwick::Pellaro
