/*
 * Carries out one step of movement for the systems that steer a figure: the view moves and turns
 * the body, while the model records running time, distance covered and time at rest. StartMoving
 * zeroes the running time, and each Move adds one step to it.
 */
#include "match/character/running/actor_move_service.h"

#include "match/records/match_steps.h"
#include "toolkit/observable/set_safely.h"

#include <cmath>

namespace Tarnwick::Pellaro::Ingame {

void ActorMoveService::StartMoving()
{
    SetSafely(model_.IsMoving, true);
    model_.InMoveElapsedTime = 0;
}

void ActorMoveService::StopMoving()
{
    SetSafely(model_.IsMoving, false);
    model_.FrameVelocity = 0;
    model_.LastCoveredDistance = 0;
    MeasureRest();
}

void ActorMoveService::Move(Engine::Vector3 displacement)
{
    model_.InMoveElapsedTime += MatchSteps::Duration;
    model_.LastCoveredDistance = view_.Move(displacement);
    MeasureRest();
}

void ActorMoveService::MeasureRest()
{
    constexpr float farthest = 0.5f;  // metres
    // Measured from a fixed place, not from the last step, so slow drifting ends the rest too: 0.3
    // m away still counts as resting, 0.6 m makes that spot the new RestPlace and zeroes the time.
    bool isElsewhere = glm::distance(view_.Position(), model_.RestPlace) > farthest;
    if (isElsewhere) model_.RestPlace = view_.Position();
    model_.InRestElapsedTime = isElsewhere ? 0 : model_.InRestElapsedTime + MatchSteps::Duration;
}

// The farther it has to turn, the faster it does.
void ActorMoveService::LookInDirection(Engine::Vector3 direction, float rotateVelocity)
{
    auto facing = Physics::OnGround(view_.FacingDirection()), aim = Physics::OnGround(direction);
    if (aim == Engine::Vector2(0)) aim = {0, 1};
    // Facing (0, 1) with aim (1, 0) gives atan2(1, 0), a quarter turn towards +x. The length of
    // aim does not matter.
    float clockwise = std::atan2(facing.y * aim.x - facing.x * aim.y, glm::dot(facing, aim));
    // The share is capped at 1, so a high rotateVelocity cannot turn past the aim.
    float turn = clockwise * std::min(MatchSteps::Duration * rotateVelocity, 1.0f);
    float sine = std::sin(turn), cosine = std::cos(turn);
    view_.SetFacingDirection({facing.x * cosine + facing.y * sine, 0, facing.y * cosine - facing.x * sine});
}

void ActorMoveService::ForceMove(Engine::Vector3 direction, float distance)
{
    constexpr float rotateVelocity = 13;
    if (!model_.IsMoving.Value()) StartMoving();
    model_.FrameVelocity = distance;
    Move(direction * distance);
    LookInDirection(direction, rotateVelocity);
}

}  // namespace Tarnwick::Pellaro::Ingame
