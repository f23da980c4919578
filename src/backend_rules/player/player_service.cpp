#include "backend_rules/player/player_service.h"

#include "backend_rules/backend_rules.h"

#include <stdexcept>

namespace Tarnwick::Pellaro::BackendLogic::Player {

PlayerService::PlayerService(BackendRules& rules) : rules_(rules) {}
bool PlayerService::TryLevelUp(UserDataResource&) { throw std::logic_error("the player rules are not written yet"); }
void PlayerService::UpdatePlayerLevelState(UserDataResource&) { throw std::logic_error("the player rules are not written yet"); }

}  // namespace Tarnwick::Pellaro::BackendLogic::Player
