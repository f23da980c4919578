#include "publisher/events/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddPublisherEventsWords()
{
    // a line for each folder with components
}

}  // namespace Tarnwick::Pellaro
