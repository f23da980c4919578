/*
 * Collects the words of the toolkit's areas behind one call; a new area needs a line here to be
 * part of it.
 */
#include "toolkit/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick {

void AddToolkitWords()
{
    WORDS_OF(ToolkitAnimation);
    WORDS_OF(ToolkitAudio);
    WORDS_OF(ToolkitCanvas);
    WORDS_OF(ToolkitCollisions);
    WORDS_OF(ToolkitDebug);
    WORDS_OF(ToolkitEffects);
    WORDS_OF(ToolkitInput);
    WORDS_OF(ToolkitMath);
    WORDS_OF(ToolkitObjects);
    WORDS_OF(ToolkitStorage);
    WORDS_OF(ToolkitViewPools);
}

}  // namespace Tarnwick
