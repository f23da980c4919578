#pragma once
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Moves and turns a figure. Each call covers one step of the match.
class ActorMoveService {
public:
    ActorMoveService(IngameCharacterModel& model, IngameCharacterView& view) : model_(model), view_(view) {}

    void StartMoving();
    void StopMoving();
    void Move(Engine::Vector3 displacement);  // slides along what is in the way
    void LookInDirection(Engine::Vector3 direction, float rotateVelocity);
    void ForceMove(Engine::Vector3 direction, float distance);  // and turns that way

private:
    void MeasureRest();

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame
