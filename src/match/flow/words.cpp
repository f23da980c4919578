#include "engine/templates/vocabulary.h"
#include "match/flow/entry/ingame_entry_installer.h"
#include "match/flow/exit/match_exit_installer.h"
#include "match/flow/ingame_match_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchFlowWords()
{
    auto& known = Engine::Vocabulary::Known();
    known.Add<Ingame::IngameMatchInstaller, Ingame::MatchExitInstaller, IngameEntry::IngameEntryInstaller>();
}

}  // namespace Tarnwick::Pellaro
