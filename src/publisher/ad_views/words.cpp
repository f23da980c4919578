/*
 * Adds the three classes of ad views, the banner, the picture and the window, to the engine's
 * known words.
 */
#include "engine/templates/vocabulary.h"
#include "publisher/ad_views/ad_banner.h"
#include "publisher/ad_views/ad_window.h"

namespace Tarnwick::Pellaro {

void AddPublisherAdViewsWords()
{
    auto& words = Engine::Vocabulary::Known();
    words.Add<Halvene::Ads::AdBanner>();
    words.Add<Halvene::Ads::AdPicture>();
    words.Add<Halvene::Ads::AdWindow>();
}

}  // namespace Tarnwick::Pellaro
