/*
 * Gathers the registrations of the screens in one call. It adds the installer of this folder
 * itself and leaves the rest to one WORDS_OF line for each subfolder, so a new folder stays
 * unknown until it has its line.
 */
#include "screens/words.h"

#include "engine/templates/vocabulary.h"
#include "screens/screen_doors_installer.h"

namespace Tarnwick::Pellaro {

void AddScreensWords()
{
    Engine::Vocabulary::Known().Add<UI::ScreenDoorsInstaller>();

    // a line for each folder with components
    WORDS_OF(ScreensCommon);
    WORDS_OF(ScreensAdsLadder);
    WORDS_OF(ScreensCharacters);
    WORDS_OF(ScreensDailyQuests);
    WORDS_OF(ScreensLeague);
    WORDS_OF(ScreensMatch);
    WORDS_OF(ScreensMenu);
    WORDS_OF(ScreensOutfits);
    WORDS_OF(ScreensPopupQueue);
    WORDS_OF(ScreensRewards);
    WORDS_OF(ScreensSeasonPass);
    WORDS_OF(ScreensShop);
    WORDS_OF(ScreensTalents);
    WORDS_OF(ScreensTeam);
    WORDS_OF(ScreensTournament);
    WORDS_OF(ScreensTutorials);
}

}  // namespace Tarnwick::Pellaro
