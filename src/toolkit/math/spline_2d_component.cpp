#include "toolkit/math/spline_2d_component.h"

Spline2D& Spline2DComponent::Spline()
{
    if (!spline_) spline_.emplace(points, closed, curvature, lengthSamplesPerSegment);
    return *spline_;
}

Engine::Vector2 Spline2DComponent::ToPlane(Vector3 worldPoint) const
{
    auto local = GetTransform().ToLocal(worldPoint);
    return {local.x, displayXZ ? local.z : local.y};
}

Engine::Vector3 Spline2DComponent::ToWorld(Vector2 point) const
{
    return GetTransform().ToWorld(displayXZ ? Vector3(point.x, 0, point.y) : Vector3(point, 0));
}
