/*
 * Builds a spline from the component's fields, converts between its plane and the world, and draws
 * it as gizmos while the component is enabled. World points lose their third local coordinate on
 * the way in and get 0 there on the way out.
 */
#include "toolkit/math/spline_2d_component.h"

#include "toolkit/debug/gui_drawer.h"

#include <glm/geometric.hpp>

using Tarnwick::GuiDrawer;

Spline2D& Spline2DComponent::Spline()
{
    // Built once, on first use. Later changes to the fields don't reach the spline, nor do its
    // changes reach the fields.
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

void Spline2DComponent::OnEnabled() { GuiDrawer::RegisterOnGizmos({this, &Spline2DComponent::Draw}); }
void Spline2DComponent::OnDisabled() { GuiDrawer::UnRegisterOnGizmos({this, &Spline2DComponent::Draw}); }

void Spline2DComponent::Draw(Tarnwick::Gizmos& gizmos)
{
    constexpr int stepsPerSegment = 20;
    int steps = stepsPerSegment * (Spline().Count() - (Spline().IsClosed() ? 0 : 1));
    if (Spline().Count() < 2) return;
    gizmos.SetColor({});
    for (int i = 0; i < steps; ++i) {
        float t = static_cast<float>(i) / static_cast<float>(steps), next = static_cast<float>(i + 1) / static_cast<float>(steps);
        gizmos.DrawLine(InterpolateWorldSpace(t), InterpolateWorldSpace(next));
        auto along = Spline().Derivative(t);
        // A derivative of 0 has no direction, and normalizing it would give NaN.
        if (!showNormals || along == Vector2(0)) continue;
        auto normal = glm::normalize(Vector2(-along.y, along.x)) * normalDisplayLength;
        gizmos.DrawLine(InterpolateWorldSpace(t), ToWorld(Spline().Interpolate(t) + normal));
    }
    // With a marker distance of 0 or less, the loop below would never end.
    if (!showDistance || distanceMarker <= 0) return;
    for (float distance = 0; distance <= Spline().Length(); distance += distanceMarker)
        gizmos.DrawSphere(InterpolateDistanceWorldSpace(distance), distanceMarker / 10);
}
