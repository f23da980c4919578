#include "engine/templates/vocabulary.h"
#include "match/character/stats/actors_stats_installer.h"

namespace Tarnwick::Pellaro {

void AddMatchCharacterWords() { Engine::Vocabulary::Known().Add<Ingame::Character::ActorsStatsInstaller>(); }

}  // namespace Tarnwick::Pellaro
