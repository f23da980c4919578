/*
 * Makes the ads ladder's installer known to the engine's vocabulary when called.
 */
#include "engine/templates/vocabulary.h"
#include "meta/ads_ladder/ads_ladder_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaAdsLadderWords() { Engine::Vocabulary::Known().Add<AdsLadder::AdsLadderInstaller>(); }

}  // namespace Tarnwick::Pellaro
