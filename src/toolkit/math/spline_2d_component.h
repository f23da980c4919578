// A spline in a scene. It lies in its object's local xy plane or, with displayXZ, in its xz plane. A GuiDrawer in the scene shows it.
#pragma once
#include "engine/objects/object.h"
#include "toolkit/debug/gizmos.h"
#include "toolkit/math/spline_2d.h"

#include <optional>

class Spline2DComponent : public Engine::Component {
public:
    using Vector2 = Engine::Vector2;
    using Vector3 = Engine::Vector3;

    Spline2D& Spline();  // in the object's own space

    void AddPointWorldSpace(Vector3 point) { Spline().AddPoint(ToPlane(point)); }
    void SetPointWorldSpace(int index, Vector3 point) { Spline().SetPoint(index, ToPlane(point)); }
    void InsertPointWorldSpace(int index, Vector3 point) { Spline().InsertPoint(index, ToPlane(point)); }
    Vector3 GetPointWorldSpace(int index) { return ToWorld(Spline().GetPoint(index)); }
    Vector3 InterpolateWorldSpace(float t) { return ToWorld(Spline().Interpolate(t)); }
    Vector3 InterpolateDistanceWorldSpace(float distance) { return ToWorld(Spline().InterpolateDistance(distance)); }
    Vector3 DerivativeWorldSpace(float t) { return TurnToWorld(Spline().Derivative(t)); }
    Vector3 DerivativeDistanceWorldSpace(float distance) { return TurnToWorld(Spline().DerivativeDistance(distance)); }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Draw(Tarnwick::Gizmos& gizmos);
    Vector2 ToPlane(Vector3 worldPoint) const;
    Vector3 ToWorld(Vector2 point) const;
    Vector3 TurnToWorld(Vector2 direction) const { return ToWorld(direction) - ToWorld(Vector2(0)); }

    std::vector<Vector2> points;
    bool closed = false;
    float curvature = 0.5f;
    int lengthSamplesPerSegment = 5;
    bool displayXZ = false;
    bool showNormals = false;
    float normalDisplayLength = 5;
    bool showDistance = false;
    float distanceMarker = 1;  // between two marks on the curve
    std::optional<Spline2D> spline_;

public:
    FIELDS(Spline2DComponent, points, closed, curvature, lengthSamplesPerSegment, displayXZ, showNormals, normalDisplayLength, showDistance,
           distanceMarker)
};
