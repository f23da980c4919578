/*
 * Computes local-to-world matrices on demand and caches them. Setters change a local value and
 * mark this transform and those below it as outdated; the next LocalToWorld recomputes the matrix,
 * parents first. With a rect_, x and y of the local position come from its Arrange, so even
 * reading that position has to bring the matrix up to date.
 */
#include "engine/objects/transform.h"

#include "engine/canvas/rect_transform.h"
#include "engine/objects/object.h"

#include <glm/gtc/matrix_transform.hpp>

namespace Engine {

const Transform* Transform::Above() const { return object_.Parent() ? &object_.Parent()->GetTransform() : nullptr; }

void Transform::Changed()
{
    // LocalToWorld brings the parents up to date first, so a current transform implies current
    // ones above it.
    if (!isCurrent_) return;  // then nothing below is current either
    Invalidate();
    if (rect_) rect_->DrawingChanged();
}

void Transform::Invalidate()
{
    isCurrent_ = false;
    for (auto& child : object_.Children())
        if (auto& below = child->GetTransform(); below.isCurrent_) below.Invalidate();
}

void Transform::ArrangementChanges()
{
    if (!rect_) return;
    rect_->DrawingChanged();
    rect_->LayoutChanged();
}

Vector3 Transform::LocalPosition() const
{
    if (rect_) LocalToWorld();
    return localPosition_;
}
void Transform::SetLocalPosition(Vector3 position)
{
    // The rect gets the difference: from (10, 0) to (25, 5) it moves by (15, 5). The z value goes
    // only into localPosition_.
    if (rect_) rect_->MoveBy(Vector2(position) - Vector2(LocalPosition()));
    localPosition_ = position;
    Changed();
}
void Transform::SetLocalRotation(Rotation rotation)
{
    localRotation_ = rotation;
    Changed();
}
void Transform::SetLocalScale(Vector3 scale)
{
    localScale_ = scale;
    Changed();
}

const Matrix4& Transform::LocalToWorld() const
{
    if (isCurrent_) return localToWorld_;
    const Matrix4* above = Above() ? &Above()->LocalToWorld() : nullptr;
    if (rect_) localPosition_ = Vector3(rect_->Arrange(), localPosition_.z);
    // Scales first, then rotates, then moves. A local x of 2 below an unrotated parent at x 10
    // with scale 3 ends up at 16.
    auto own = glm::translate(Matrix4(1), localPosition_) * glm::mat4_cast(localRotation_) * glm::scale(Matrix4(1), localScale_);
    localToWorld_ = above ? *above * own : own;
    isCurrent_ = true;
    return localToWorld_;
}

Vector3 Transform::ToWorld(Vector3 localPoint) const { return LocalToWorld() * Vector4(localPoint, 1); }
Vector3 Transform::ToLocal(Vector3 worldPoint) const { return glm::inverse(LocalToWorld()) * Vector4(worldPoint, 1); }

Vector3 Transform::Position() const { return LocalToWorld()[3]; }

Rotation Transform::WorldRotation() const { return Above() ? Above()->WorldRotation() * localRotation_ : localRotation_; }

Vector3 Transform::WorldScale() const { return Above() ? Above()->WorldScale() * localScale_ : localScale_; }

void Transform::SetPosition(Vector3 position) { SetLocalPosition(Above() ? Above()->ToLocal(position) : position); }

// The inverse goes on the left because WorldRotation multiplies the parent's rotation on that
// side.
void Transform::SetRotation(Rotation rotation) { SetLocalRotation(Above() ? glm::inverse(Above()->WorldRotation()) * rotation : rotation); }

void Transform::SetWorldScale(Vector3 scale)
{
    Vector3 above = Above() ? Above()->WorldScale() : Vector3(1);
    // An axis that the parents flatten to 0 is divided by 1 instead: below (2, 0, 1), a wanted (6,
    // 5, 1) gives a local (3, 5, 1).
    for (int axis = 0; axis < 3; ++axis) above[axis] = above[axis] == 0 ? 1 : above[axis];
    SetLocalScale(scale / above);
}

}  // namespace Engine
