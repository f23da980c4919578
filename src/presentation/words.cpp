#include "presentation/words.h"

#include "engine/templates/vocabulary.h"

namespace Halvene {

void AddPresentationWords()
{
    // a line for each folder with components
    WORDS_OF(PresentationAudio);
    WORDS_OF(PresentationEffects);
    WORDS_OF(PresentationLocalization);
    WORDS_OF(PresentationStates);
    WORDS_OF(PresentationUi);
}

}  // namespace Halvene
