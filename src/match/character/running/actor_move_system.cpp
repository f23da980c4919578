/*
 * Turns a figure's input into one step of running, unless a path run or a tackle is in charge. The
 * input becomes a force at most 1 long, which is scaled by the start curve and the base velocity
 * and handed to the move service. Too weak a force, or a refusal by the control service, stops the
 * figure instead.
 */
#include "match/character/running/actor_move_system.h"

#include "match/ball/ingame_ball_facade.h"
#include "toolkit/math/vectors.h"

namespace Tarnwick::Pellaro::Ingame {

Engine::Vector3 ActorMoveSystem::FocusDirection() const
{
    auto& focus = model_.FocusTarget;
    return focus ? DirectionTo(view_.Position(), SetY(focus->Position(), view_.Position().y)) : view_.FacingDirection();
}

void ActorMoveSystem::Step(float seconds)
{
    if (!model_.RunPath.Value().empty() || model_.Tackle.IsTackling.Value()) return;
    if (IsFocused() && !model_.HasStun.Value()) {
        model_.LookDirection = FocusDirection();
        Turn();
    }
    auto force = MoveForce();
    model_.MoveForce = force;
    float throttle = glm::length(force);
    // The negated comparison also stops the figure when the length is not a number.
    if (!(throttle >= settings_.MinDirectionMagnitude) || !control_.CanMove()) return move_.StopMoving();
    if (!IsFocused()) Turn();
    // Must precede StartFactor, which reads the elapsed time that StartMoving zeroes.
    if (!model_.IsMoving.Value()) move_.StartMoving();
    model_.FrameVelocity = seconds * StartFactor() * throttle * stats_.GetBaseVelocity();
    move_.Move(force * model_.FrameVelocity);
}

// At most 1 long: a finger's direction can be hundreds long.
Engine::Vector3 ActorMoveSystem::MoveForce() const
{
    auto direction = model_.InputController.Direction().Value();
    float length = glm::length(direction);
    if (!IsFocused()) return view_.FacingDirection() * std::min(length, 1.0f);
    return length > 1 ? direction / length : direction;
}

float ActorMoveSystem::StartFactor() const
{
    float elapsed = model_.InMoveElapsedTime;
    return elapsed < settings_.StartDuration ? settings_.StartCurve.At(elapsed / settings_.StartDuration) : 1;
}

}  // namespace Tarnwick::Pellaro::Ingame
