#include "publisher/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddPublisherWords()
{
    // a line for each folder with components
    WORDS_OF(PublisherConsent);
}

}  // namespace Tarnwick::Pellaro
