#include "match/character/tackles/tackle_targets_facade.h"

#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

bool TackleTarget::IsActive() const { return character_.Enabled(); }
Engine::Vector3 TackleTarget::Position() const { return character_.Position(); }

TackleTarget* TackleTargetsFacade::TryGetTargetForCharacter(ActorId actor) const
{
    auto found = std::ranges::find_if(targets_, [&](auto* target) { return target->CharacterFacade().ActorId() == actor; });
    return found == targets_.end() ? nullptr : *found;
}

}  // namespace Tarnwick::Pellaro::Ingame
