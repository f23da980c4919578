#include "engine/templates/vocabulary.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/time/time_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaGameWords() { Engine::Vocabulary::Known().Add<TimeInstaller, BalancingInstaller>(); }

}  // namespace Tarnwick::Pellaro
