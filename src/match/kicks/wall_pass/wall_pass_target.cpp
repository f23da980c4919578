/*
 * Forwards interest in a wall pass to the receiver's own target. As Set may name another receiver
 * while figures are aiming, it moves their registrations from the former one to the new.
 */
#include "match/kicks/wall_pass/wall_pass_target.h"

namespace Tarnwick::Pellaro::Ingame {

void WallPassTarget::Set(IngameCharacterFacade& targetCharacter, Engine::Vector3 position, Engine::Vector3 direction,
                         Engine::Vector3 kickDirection)
{
    isActive_ = true;
    position_ = position;
    direction_ = direction;
    kickDirection_ = kickDirection;
    auto* former = std::exchange(targetCharacter_, &targetCharacter);
    // The same receiver keeps its registrations; adding them again would repeat them.
    if (former == &targetCharacter) return;
    for (auto* targeter : TargetedBy()) {
        if (former) former->MyTarget().UnregisterInterested(*targeter);
        targetCharacter.MyTarget().RegisterInterested(*targeter);
    }
}

void WallPassTarget::RegisterInterested(IngameCharacterFacade& character)
{
    KickTarget::RegisterInterested(character);
    // Needs a receiver, so Set must come before the first registration.
    targetCharacter_->MyTarget().RegisterInterested(character);
}

void WallPassTarget::UnregisterInterested(IngameCharacterFacade& character)
{
    KickTarget::UnregisterInterested(character);
    targetCharacter_->MyTarget().UnregisterInterested(character);
}

}  // namespace Tarnwick::Pellaro::Ingame
