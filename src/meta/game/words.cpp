#include "engine/templates/vocabulary.h"
#include "meta/game/balancing/balancing_installer.h"
#include "meta/game/data/data_installer.h"
#include "meta/game/time/time_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaGameWords() { Engine::Vocabulary::Known().Add<TimeInstaller, BalancingInstaller, DataInstaller>(); }

}  // namespace Tarnwick::Pellaro
