// Whether a camera sees a point. Points in the world are taken to lie on the plane z = 0.
#pragma once
#include "engine/graphics/camera.h"

namespace Tarnwick::inline Utilities {

// The viewport reaches from (0, 0) to (1, 1), widened on every side by the tolerance.
inline bool IsScreenPositionInViewport(Engine::Vector2 viewportPosition, float tolerance)
{
    auto isInside = [=](float place) { return place >= -tolerance && place <= 1 + tolerance; };
    return isInside(viewportPosition.x) && isInside(viewportPosition.y);
}
inline bool IsScreenPositionBelowViewport(Engine::Vector2 viewportPosition) { return viewportPosition.y < 0; }

inline bool IsWorldPositionInViewport(const Engine::Camera& camera, Engine::Vector2 worldPosition, float tolerance)
{
    return IsScreenPositionInViewport(camera.WorldToViewport({worldPosition, 0}), tolerance);
}
inline bool IsWorldPositionBelowViewport(const Engine::Camera& camera, Engine::Vector2 worldPosition)
{
    return IsScreenPositionBelowViewport(camera.WorldToViewport({worldPosition, 0}));
}

}  // namespace Tarnwick::inline Utilities
