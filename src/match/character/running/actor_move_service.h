#pragma once
#include "match/character/ingame_character_model.h"
#include "match/character/ingame_character_view.h"

namespace Tarnwick::Pellaro::Ingame {

// Moves and turns a figure, by as much as there is time for in one step.
class ActorMoveService {
public:
    ActorMoveService(IngameCharacterModel& model, IngameCharacterView& view) : model_(model), view_(view) {}

    void StartMoving();
    void StopMoving();
    void Move(Engine::Vector3 displacement);  // slides along what is in the way
    void LookInDirection(Engine::Vector3 direction, float rotateVelocity);
    void ForceMove(Engine::Vector3 direction, float distance);  // and looks there

private:
    void MeasureRest();

    IngameCharacterModel& model_;
    IngameCharacterView& view_;
};

}  // namespace Tarnwick::Pellaro::Ingame
