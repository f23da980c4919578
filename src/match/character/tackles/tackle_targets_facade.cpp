/*
 * Answers for a tackle target by asking its figure on every call, so no stale state is kept.
 */
#include "match/character/tackles/tackle_targets_facade.h"

#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

bool TackleTarget::IsActive() const { return character_.Enabled(); }
Engine::Vector3 TackleTarget::Position() const { return character_.Position(); }

}  // namespace Tarnwick::Pellaro::Ingame
