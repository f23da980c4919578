/*
 * Places the eye in each late update: home plus a share of the target's position, confined to the
 * box, smoothed, with the shake added last. The smoothed place is kept without the shake, so
 * shaking does not disturb the gliding. Size and SetSize are inverses that convert between field
 * of view and visible half height.
 */
#include "match/show/camera/camera_rig.h"

#include "engine/time/clock.h"
#include "toolkit/math/smooth_damp.h"
#include "toolkit/math/vectors.h"

#include <glm/gtc/constants.hpp>
#include <glm/trigonometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

using Engine::Vector3;

void CameraRig::OnCreated() { home_ = place_ = _eye->GetTransform().Position(); }

float CameraRig::Size() const { return std::tan(glm::radians(_eye->fieldOfView) / 2) * DistanceToGround(); }

void CameraRig::SetSize(float size) { _eye->fieldOfView = glm::degrees(2 * std::atan(size / DistanceToGround())); }

// Measured along the line of sight: from 10 metres up with a forward y of -0.5 it is 20 metres.
// The eye must look downwards, as a level view would divide by zero.
float CameraRig::DistanceToGround() const { return home_.y / -_eye->GetTransform().Forward().y; }

void CameraRig::Shake(const CameraShakeData& shake)
{
    shake_ = shake;
    shaken_ = 0;
}

void CameraRig::OnLateUpdate()
{
    auto& target = followed_ ? followed_->GetTransform() : FollowTarget();
    auto wanted = Confine(home_ + target.Position() * _share);
    if (std::exchange(isCut_, false)) place_ = wanted;
    else place_ = Math::SmoothDamp(place_, wanted, velocity_, _damping, Engine::Clock::Current().Delta());
    _eye->GetTransform().SetPosition(place_ + GetShakeOffset());
}

Vector3 CameraRig::Confine(Vector3 place) const
{
    auto& box = _bounds->GetTransform();
    return Clamp(place, box.Position() - box.WorldScale() / 2.0f, box.Position() + box.WorldScale() / 2.0f);
}

Vector3 CameraRig::GetShakeOffset()
{
    // This also keeps a duration of 0 away from the division below.
    if (shaken_ >= shake_.Duration) return Vector3(0);
    // The strength falls evenly: half of the duration leaves half of the amplitude.
    float swing = glm::two_pi<float>() * shake_.Frequency * shaken_, strength = shake_.Amplitude * (1 - shaken_ / shake_.Duration);
    shaken_ += Engine::Clock::Current().UnscaledDelta();
    auto& eye = _eye->GetTransform();
    return strength * (eye.Up() * std::sin(swing) + eye.Right() * std::sin(0.7f * swing));
}

}  // namespace Tarnwick::Pellaro::Ingame
