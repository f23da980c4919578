// The place on a wall off which the ball gets to a team-mate. Each figure has one; it is there while he holds the ball and faces a wall.
#pragma once
#include "match/character/ingame_character_facade.h"

namespace Tarnwick::Pellaro::Ingame {

class WallPassTarget final : public KickTarget {
public:
    bool IsActive() const override { return isActive_; }
    Engine::Vector3 Position() const override { return position_; }
    Engine::Vector3 Direction() const { return direction_; }                     // away from the wall
    Engine::Vector3 KickDirection() const { return kickDirection_; }             // from the ball
    IngameCharacterFacade* TargetCharacter() const { return targetCharacter_; }  // who gets it; none at first

    void Set(IngameCharacterFacade& targetCharacter, Engine::Vector3 position, Engine::Vector3 direction, Engine::Vector3 kickDirection);
    void Deactivate() { isActive_ = false; }

    // Who aims at the wall aims at whoever gets the ball, too.
    void RegisterInterested(IngameCharacterFacade& character) override;
    void UnregisterInterested(IngameCharacterFacade& character) override;

private:
    bool isActive_ = false;
    Engine::Vector3 position_{0}, direction_{0}, kickDirection_{0};
    IngameCharacterFacade* targetCharacter_ = nullptr;
};

}  // namespace Tarnwick::Pellaro::Ingame
