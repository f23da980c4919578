/*
 * Makes the two installers of the match flow known to the vocabulary, where they can be looked up.
 */
#include "match/flow/words.h"

#include "engine/templates/vocabulary.h"
#include "match/flow/entry/ingame_entry_installer.h"
#include "match/flow/ingame_match_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchFlowWords() { Engine::Vocabulary::Known().Add<Ingame::IngameMatchInstaller, IngameEntry::IngameEntryInstaller>(); }

}  // namespace Tarnwick::Pellaro
