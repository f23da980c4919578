#include "engine/templates/vocabulary.h"
#include "match/flow/ingame_match_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchFlowWords() { Engine::Vocabulary::Known().Add<Ingame::IngameMatchInstaller>(); }

}  // namespace Tarnwick::Pellaro
