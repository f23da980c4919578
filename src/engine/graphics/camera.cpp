/*
 * Converts points between world space, the viewport and the pixels of the camera's target. ToView
 * feeds ToClip, which WorldToViewport applies and ScreenToRay inverts, so both directions agree as
 * long as the target size stays the same.
 */
#include "engine/graphics/camera.h"

#include "engine/graphics/device/render_target.h"
#include "engine/objects/object.h"
#include "engine/window/screen.h"

#include <glm/gtc/matrix_transform.hpp>

namespace Engine {

Vector2 Camera::TargetSize() const
{
    if (ownTargetSize.x > 0) return ownTargetSize;
    return target ? target->Size() : Screen::Current().Size();
}

Matrix4 Camera::ToView() const
{
    auto& place = GetTransform();
    // Leaves out the object's scale, which would otherwise distort distances in view space.
    return glm::inverse(glm::translate(Matrix4(1), place.Position()) * glm::mat4_cast(place.WorldRotation()));
}

Matrix4 Camera::ToClip() const
{
    auto size = TargetSize();
    float aspect = size.x / std::max(size.y, 1.0f);
    float top = orthographicSize;
    auto toClip = projection == Projection::Perspective ? glm::perspectiveLH_NO(glm::radians(fieldOfView), aspect, near, far)
                                                        : glm::orthoLH_NO(-top * aspect, top * aspect, -top, top, near, far);
    return toClip * ToView();
}

Vector3 Camera::WorldToViewport(Vector3 point) const
{
    auto clip = ToClip() * Vector4(point, 1);
    // Dividing by w gives -1 to 1 across the view, so the middle, 0, becomes 0.5.
    return {Vector2(clip) / clip.w * 0.5f + 0.5f, (ToView() * Vector4(point, 1)).z};
}

Vector3 Camera::WorldToScreen(Vector3 point) const { return WorldToViewport(point) * Vector3(TargetSize(), 1); }

Ray Camera::ScreenToRay(Vector2 pixel) const
{
    auto toWorld = glm::inverse(ToClip());
    // share is the depth after projection: -1 on the near plane, 1 on the far one.
    auto at = [&](float share) {
        auto point = toWorld * Vector4(pixel / TargetSize() * 2.0f - 1.0f, share, 1);
        return Vector3(point) / point.w;
    };
    auto origin = at(-1);
    return {origin, glm::normalize(at(1) - origin)};
}

Camera* Camera::Main()
{
    Camera* main = nullptr;
    // Of cameras with equal depth the first in Active stays, since the comparison is strict.
    for (auto* camera : Active())
        if (!camera->target && camera->ownTargetSize.x <= 0 && (!main || camera->depth < main->depth)) main = camera;
    return main;
}

}  // namespace Engine
