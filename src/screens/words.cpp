#include "screens/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddScreensWords()
{
    // a line for each folder with components
    WORDS_OF(ScreensCommon);
    WORDS_OF(ScreensCompetitions);
    WORDS_OF(ScreensCharacters);
    WORDS_OF(ScreensMatch);
    WORDS_OF(ScreensRewards);
    WORDS_OF(ScreensMenu);
    WORDS_OF(ScreensPopupQueue);
    WORDS_OF(ScreensShop);
    WORDS_OF(ScreensTeamTalents);
    WORDS_OF(ScreensTutorials);
}

}  // namespace Tarnwick::Pellaro
