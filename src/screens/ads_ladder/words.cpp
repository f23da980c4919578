/*
 * Adds the ladder's window and reward classes to the engine's shared vocabulary.
 */
#include "engine/templates/vocabulary.h"
#include "screens/ads_ladder/ads_ladder_window.h"

namespace Tarnwick::Pellaro {

using namespace UI;

void AddScreensAdsLadderWords() { Engine::Vocabulary::Known().Add<AdsLadderWindow, AdsLadderRewardController>(); }

}  // namespace Tarnwick::Pellaro
