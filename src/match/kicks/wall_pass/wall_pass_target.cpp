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
    if (former == &targetCharacter) return;
    for (auto& source : TargetedBy()) {
        if (former) former->MyTarget().UnregisterInterested(*source.Targeter);
        targetCharacter.MyTarget().RegisterInterested(*source.Targeter, source.InputStartJoystickPoint);
    }
}

void WallPassTarget::RegisterInterested(IngameCharacterFacade& character, Engine::Vector2 inputPosition)
{
    KickTarget::RegisterInterested(character, inputPosition);
    targetCharacter_->MyTarget().RegisterInterested(character, inputPosition);
}

void WallPassTarget::UnregisterInterested(IngameCharacterFacade& character)
{
    KickTarget::UnregisterInterested(character);
    targetCharacter_->MyTarget().UnregisterInterested(character);
}

}  // namespace Tarnwick::Pellaro::Ingame
