/*
 * Combines the contributions of several effectors into one local transform. An update stores the
 * effector's share under its number and rebuilds the result from the rest values and all shares,
 * so a share that returns to neutral leaves no trace. Effectors must register first to get their
 * number.
 */
#include "presentation/effects/effectors/transformations_controller.h"

#include "engine/canvas/rect_transform.h"

#include <glm/vector_relational.hpp>

namespace Halvene::Effects {

using Engine::Vector3;

TransformationsController& TransformationsController::Of(Engine::Object& object)
{
    auto* found = object.Find<TransformationsController>();
    return found ? *found : object.Add<TransformationsController>();
}

int TransformationsController::Register()
{
    // Only the first effector reads the rest values; for later ones the object may already be
    // displaced.
    if (shares_.empty()) {
        restPosition_ = lastPosition_ = LocalPosition();
        restRotation_ = GetTransform().LocalRotation();
        baseScale_ = GetTransform().LocalScale();
    }
    shares_.emplace_back();
    return static_cast<int>(shares_.size()) - 1;
}

Vector3 TransformationsController::LocalPosition() const
{
    auto* rect = GetTransform().Rect();
    return rect ? Vector3(rect->AnchoredPosition(), 0) : GetTransform().LocalPosition();
}

void TransformationsController::NoticeMovement()
{
    constexpr float tolerance = 0.05f;
    auto position = LocalPosition();
    // `lastPosition_` is what this class wrote last, so a larger difference comes from elsewhere.
    // With rest 0 and last 10, an object found at 30 gets 30 as its new rest.
    if (glm::any(glm::greaterThanEqual(glm::abs(position - lastPosition_), Vector3(tolerance)))) restPosition_ = lastPosition_ = position;
}

Vector3 TransformationsController::RestPosition()
{
    NoticeMovement();
    // Takes off only the effectors' own offset, which leaves the rest position in local
    // coordinates even on a canvas.
    return GetTransform().LocalPosition() - (lastPosition_ - restPosition_);
}

void TransformationsController::UpdatePosition(int number, Vector3 distance)
{
    NoticeMovement();
    shares_[static_cast<std::size_t>(number)].distance = distance;
    auto position = restPosition_;
    for (auto& share : shares_) position += share.distance;
    if (auto* rect = GetTransform().Rect()) rect->SetAnchoredPosition(position);
    else GetTransform().SetLocalPosition(position);
    // Read back, so that the next comparison is with what the transform really holds.
    lastPosition_ = LocalPosition();
}

void TransformationsController::UpdateRotation(int number, Engine::Rotation turn)
{
    shares_[static_cast<std::size_t>(number)].turn = turn;
    auto rotation = restRotation_;
    // Rotations don't commute, so they are applied in order of registration.
    for (auto& share : shares_) rotation = rotation * share.turn;
    GetTransform().SetLocalRotation(rotation);
}

void TransformationsController::UpdateRelativeScale(int number, Vector3 scale)
{
    shares_[static_cast<std::size_t>(number)].scale = scale;
    Scale();
}

void TransformationsController::SetAbsoluteScale(Vector3 scale)
{
    baseScale_ = scale;
    Scale();
}

void TransformationsController::Scale()
{
    auto scale = baseScale_;
    for (auto& share : shares_) scale *= share.scale;
    GetTransform().SetLocalScale(scale);
}

}  // namespace Halvene::Effects
