#include "match/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddMatchWords()
{
    // a line for each folder with components
    WORDS_OF(MatchRecords);
    WORDS_OF(MatchPitch);
    WORDS_OF(MatchBall);
    WORDS_OF(MatchKicks);
    WORDS_OF(MatchCharacter);
    WORDS_OF(MatchTeams);
}

}  // namespace Tarnwick::Pellaro
