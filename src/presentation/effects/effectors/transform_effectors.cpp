/*
 * Turns an effect's value into scales, rotations and offsets of an object. Each effector computes
 * its contribution in Move and hands it to the object's TransformationsController, which combines
 * it with the others and writes the transform. Offsets and turns are measured from rest, not from
 * the previous step, so they don't accumulate. Only shaking keeps state between steps, the poses
 * chosen for the run.
 */
#include "presentation/effects/effectors/transform_effectors.h"

#include "engine/canvas/canvas.h"
#include "engine/values/random.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <cmath>

namespace Halvene::Effects {

using Engine::Object;
using Engine::Vector2;
using Engine::Vector3;

std::unique_ptr<Effector> ScaleEffectorData::CreateEffector(Object& object, bool) const
{
    return std::make_unique<ScaleEffector>(*this, object);
}
std::unique_ptr<Effector> RotateEffectorData::CreateEffector(Object& object, bool) const
{
    return std::make_unique<RotateEffector>(*this, object);
}
std::unique_ptr<Effector> SlideEffectorData::CreateEffector(Object& object, bool isTransition) const
{
    return std::make_unique<SlideEffector>(*this, object, isTransition);
}
std::unique_ptr<Effector> ShakeEffectorData::CreateEffector(Object& object, bool) const
{
    return std::make_unique<ShakeEffector>(*this, object);
}

void ScaleEffector::Move(TransformationsController& controller, int number, float value)
{
    auto from = data_.UseUnifiedScale ? Vector3(data_.UnifiedFrom) : data_.CustomFrom;
    auto to = data_.UseUnifiedScale ? Vector3(data_.UnifiedTo) : data_.CustomTo;
    // Not clamped, so an overshooting curve makes the object overshoot its final scale too.
    auto scale = glm::mix(from, to, value);
    if (data_.UseRelativeScale) controller.UpdateRelativeScale(number, scale);
    else controller.SetAbsoluteScale(scale);
}

void RotateEffector::Move(TransformationsController& controller, int number, float value)
{
    // Mixes angles rather than rotations, since a turn from 0 to 360 degrees would otherwise have
    // equal ends and not move.
    auto degrees = glm::mix(data_.StartRotation, data_.TargetRotation, glm::clamp(value, 0.0f, 1.0f));
    controller.UpdateRotation(number, Engine::FromEuler(degrees));
}

void SlideEffector::Move(TransformationsController& controller, int number, float value)
{
    auto distance = data_.OffScreen ? DistanceOffScreen(controller) : data_.Offset;
    // An arriving object starts at the full distance and ends at 0: with an offset of 100, a value
    // of 0.25 leaves 75.
    controller.UpdatePosition(number, distance * (arrives_ ? 1 - value : value));
}

Vector2 SlideEffector::Direction() const
{
    // In the order of SlideDirection, whose values are the index; y points up.
    constexpr Vector2 directions[] = {{0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}};
    if (data_.Direction != SlideDirection::Custom) return directions[static_cast<int>(data_.Direction)];
    float length = glm::length(data_.CustomDirectionVector);
    return length > 1e-5f ? Vector2(data_.CustomDirectionVector / length) : Vector2(0);
}

// Calculated in every step, since the screen may be resized.
Vector3 SlideEffector::DistanceOffScreen(TransformationsController& controller) const
{
    auto* rect = controller.GetTransform().Rect();
    auto* above = rect ? rect->Above() : nullptr;
    auto* canvas = above ? above->RootCanvas() : nullptr;
    auto direction = Direction();
    float longest = std::max(std::abs(direction.x), std::abs(direction.y));
    if (!canvas || longest == 0) return Vector3(0);

    auto& onCanvas = canvas->GetTransform();
    auto& parent = above->GetTransform();
    // The rest position, because the current one may already contain this slide's offset.
    auto rest = controller.RestPosition();
    auto place = onCanvas.ToLocal(parent.ToWorld(rest));
    auto screen = onCanvas.Rect()->Area(), own = rect->Area();
    for (int axis = 0; axis < 2; ++axis) {
        if (direction[axis] == 0) continue;
        // Scaled so that the longer axis reaches the border: (0.6, 0.8) becomes (0.75, 1), a point
        // at 87.5 % of the width and the full height.
        float edge = screen.Min()[axis] + screen.Size()[axis] * (direction[axis] / longest + 1) / 2;
        // Puts the near side of the rectangle on the edge. With an area from -50 to 50, an edge at
        // 400 gives 450, and an edge at -400 gives -450 when sliding the other way.
        place[axis] = edge - own.Min()[axis] - (direction[axis] < 0 ? own.Size()[axis] : 0);
    }
    auto distance = parent.ToLocal(onCanvas.ToWorld(place)) - rest;
    return std::isfinite(glm::length(distance)) ? distance : Vector3(0);  // a parent may be scaled to zero
}

void ShakeEffector::Move(TransformationsController& controller, int number, float value)
{
    Pose pose;
    // At both ends the object is at rest, and the next run chooses new poses.
    if (value <= 0 || value >= 1 || data_.OctaveCount < 1) poses_.clear();
    else {
        if (poses_.empty()) ChoosePoses();
        float place = value * static_cast<float>(data_.OctaveCount);
        // With 4 octaves there are 5 poses: a value of 0.6 lies at 2.4, 40 % of the way from pose
        // 2 to pose 3. The limit keeps `before + 1` valid if the product rounds up to 4.
        auto before = std::min(static_cast<std::size_t>(place), poses_.size() - 2);
        auto &from = poses_[before], &to = poses_[before + 1];
        float share = place - static_cast<float>(before);
        pose = {glm::mix(from.distance, to.distance, share), glm::slerp(from.turn, to.turn, share)};
    }
    controller.UpdatePosition(number, pose.distance);
    controller.UpdateRotation(number, pose.turn);
}

void ShakeEffector::ChoosePoses()
{
    auto& random = Engine::Random::Current();
    poses_.emplace_back();
    Vector3 point(0);  // within a cube from -1 to 1, never close to the previous one
    for (int i = 0; i < data_.OctaveCount; ++i) {
        for (int axis = 0; axis < 3; ++axis) {
            float step = random.Between(0.3f, 0.8f);
            point[axis] += random.Below(0, 100) < 50 ? -step : step;
            // Wraps around within the cube: 0.7 + 0.5 = 1.2 becomes -0.8, so the point still moves
            // by at least 1.2.
            point[axis] -= point[axis] > 1 ? 2.0f : point[axis] < -1 ? -2.0f : 0.0f;
        }
        float strength = 1 - static_cast<float>(i) / static_cast<float>(data_.OctaveCount);
        float side = i % 2 == 0 ? -1.0f : 1.0f;
        poses_.push_back({point * data_.PositionAmplitude * strength, Engine::FromEuler(data_.RotationAmplitude * strength * side)});
    }
}

}  // namespace Halvene::Effects
