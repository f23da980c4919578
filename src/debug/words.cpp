#include "debug/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddDebugWords()
{
    // a line for each folder with components
    WORDS_OF(DebugDrawing);
    WORDS_OF(DebugFlows);
    WORDS_OF(DebugKiosk);
    WORDS_OF(DebugPages);
    WORDS_OF(DebugSamples);
}

}  // namespace Tarnwick::Pellaro
