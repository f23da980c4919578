/*
 * Sets a target's rotation on every update, from angles advanced by a velocity or from fixed ones;
 * Turn picks the local or world setter.
 */
#include "toolkit/objects/rotations.h"

#include "engine/time/clock.h"

namespace Tarnwick::inline Utilities {

namespace {
void Turn(Engine::Object& target, Engine::Vector3 angles, bool isLocal)
{
    auto rotation = Engine::FromEuler(angles);
    if (isLocal) target.GetTransform().SetLocalRotation(rotation);
    else target.GetTransform().SetRotation(rotation);
}
}  // namespace

void Rotator::OnEnabled()
{
    // Starts from the target's present angles, so that it does not jump.
    if (_target) angles_ = Engine::ToEuler(_local ? _target->GetTransform().LocalRotation() : _target->GetTransform().WorldRotation());
}

void Rotator::OnUpdate()
{
    // The modulo keeps each angle from 0 up to 360: -10 becomes 350.
    angles_ = glm::mod(angles_ + _velocity * Engine::Clock::Current().Delta(), 360.0f);
    if (_target) Turn(*_target, angles_, _local);
}

void FreezeRotation::OnUpdate()
{
    if (_target) Turn(*_target, _angles * Engine::Vector3(_freezeX, _freezeY, _freezeZ), !_worldScale);
}

}  // namespace Tarnwick::inline Utilities
