/*
 * Moves a dummy between two points and keeps its obstacle in step with it. The obstacle exists
 * while the component is enabled and a pitch was injected; without a pitch, the dummy merely
 * slides.
 */
#include "screens/tutorials/drills/moving_dummy.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::Ingame {

void TutorialMovingDummyBehaviour::OnStarted()
{
    _root->GetTransform().SetPosition(_startPoint->GetTransform().Position());
    _line->points = {_startPoint->GetTransform().LocalPosition(), _endPoint->GetTransform().LocalPosition()};
}

void TutorialMovingDummyBehaviour::OnEnabled()
{
    if (pitch_) body_.emplace(pitch_->Ground(), Physics::Layer::Figures, size, Place());
}

void TutorialMovingDummyBehaviour::OnUpdate()
{
    constexpr float near = 0.1f;
    auto target = (isReturning_ ? _startPoint : _endPoint)->GetTransform().Position();
    auto place = _root->GetTransform().Position(), way = target - place;
    float distance = glm::length(way), step = _moveSpeed * Engine::Clock::Current().Delta();
    // Landing on the target when a step would reach it avoids overshooting, and also a division by
    // zero at distance 0.
    _root->GetTransform().SetPosition(distance <= step ? target : place + way * (step / distance));
    // Turns slightly early: 0.12 metres away with a step of 0.03 leaves 0.09, so the next frame
    // heads back.
    if (distance - step <= near) isReturning_ = !isReturning_;
    if (body_) body_->Resize(size, Place());
}

}  // namespace Tarnwick::Pellaro::Ingame
