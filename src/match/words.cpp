#include "match/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddMatchWords()
{
    // a line for each folder with components
    WORDS_OF(MatchCharacter);
}
void AddMatchWords() { WORDS_OF(MatchRecords); }

}  // namespace Tarnwick::Pellaro
