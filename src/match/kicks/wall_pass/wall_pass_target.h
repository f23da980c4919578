// The point on a wall off which a pass would reach a teammate. Each figure has one, active only while it has the ball and faces a wall.
#pragma once
#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class WallPassTarget final : public KickTarget {
public:
    bool IsActive() const override { return isActive_; }
    Engine::Vector3 Position() const override { return position_; }
    Engine::Vector3 Direction() const { return direction_; }                     // away from the wall
    Engine::Vector3 KickDirection() const { return kickDirection_; }             // from the ball to the wall
    IngameCharacterFacade* TargetCharacter() const { return targetCharacter_; }  // the receiver; null at first

    void Set(IngameCharacterFacade& targetCharacter, Engine::Vector3 position, Engine::Vector3 direction, Engine::Vector3 kickDirection);
    void Deactivate() { isActive_ = false; }

    // Aiming at the wall also counts as aiming at the receiver.
    void RegisterInterested(IngameCharacterFacade& character) override;
    void UnregisterInterested(IngameCharacterFacade& character) override;

private:
    bool isActive_ = false;
    Engine::Vector3 position_{0}, direction_{0}, kickDirection_{0};
    IngameCharacterFacade* targetCharacter_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::Ingame
