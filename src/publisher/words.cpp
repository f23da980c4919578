#include "publisher/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddPublisherWords()
{
    // a line for each folder with components
}

}  // namespace Tarnwick::Pellaro
