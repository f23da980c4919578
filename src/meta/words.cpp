/*
 * Gathers the word registrations of the meta folders into one call, so a new folder with
 * components needs its own line here to be reached through it.
 */
#include "meta/words.h"

#include "engine/templates/vocabulary.h"

namespace Tarnwick::Pellaro {

void AddMetaWords()
{
    // a line for each folder with components
    WORDS_OF(MetaAdsLadder);
    WORDS_OF(MetaArenas);
    WORDS_OF(MetaCharacters);
    WORDS_OF(MetaDailyQuests);
    WORDS_OF(MetaEconomy);
    WORDS_OF(MetaGame);
    WORDS_OF(MetaLeague);
    WORDS_OF(MetaMatch);
    WORDS_OF(MetaOutfits);
    WORDS_OF(MetaPlayer);
    WORDS_OF(MetaSeasonPass);
    WORDS_OF(MetaShop);
    WORDS_OF(MetaTournament);
}

}  // namespace Tarnwick::Pellaro
