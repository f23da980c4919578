#include "engine/templates/vocabulary.h"
#include "meta/player/boosts/boosts_installer.h"
#include "meta/player/profile/player_installer.h"

namespace Tarnwick::Pellaro {

void AddMetaPlayerWords() { Engine::Vocabulary::Known().Add<Boosts::BoostsInstaller, Player::PlayerInstaller>(); }

}  // namespace Tarnwick::Pellaro
