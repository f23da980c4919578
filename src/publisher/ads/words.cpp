/*
 * Adds the ads installer to the engine's shared vocabulary when called.
 */
#include "engine/templates/vocabulary.h"
#include "publisher/ads/ads_installer.h"

namespace Tarnwick::Pellaro {

void AddPublisherAdsWords() { Engine::Vocabulary::Known().Add<Ads::AdsInstaller>(); }

}  // namespace Tarnwick::Pellaro
