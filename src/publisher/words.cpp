#include "publisher/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddPublisherWords()
{
    // a line for each folder with components
    WORDS_OF(PublisherAdViews);
    WORDS_OF(PublisherAds);
    WORDS_OF(PublisherAnalytics);
    WORDS_OF(PublisherConsent);
    WORDS_OF(PublisherRemote);
}

}  // namespace Tarnwick::Pellaro
