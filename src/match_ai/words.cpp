#include "match_ai/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddMatchAiWords()
{
    // a line for each folder with components
}

}  // namespace Tarnwick::Pellaro
