#include "meta/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddMetaWords()
{
    // a line for each folder with components
    WORDS_OF(MetaGame);
    WORDS_OF(MetaOutfits);
}

}  // namespace Tarnwick::Pellaro
