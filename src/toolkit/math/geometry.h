// Whether a point lies in a cone or rectangle, and how long a push takes. Angles are in degrees.
#pragma once
#include "engine/values/vector.h"

#include <optional>
#include <span>

namespace Tarnwick::inline Utilities {
namespace Math {

using Engine::Vector3;

// The cone opens by `maxAngle` to every side of the direction. Always false for a direction of length 0.
bool IsPositionInsideCone(Vector3 origin, Vector3 target, Vector3 direction, float maxAngle, float maxDistance);
// The same for a cone that is already 2 * `coneRadius` wide at the origin.
bool IsPositionInsideConeWithRadius(Vector3 origin, Vector3 target, Vector3 direction, float coneRadius, float angle, float distance);

// On the ground. The rectangle extends from the origin to the right of the direction by extends.x and along it by extends.z.
bool IsPointWithinRectangle(Vector3 point, Vector3 origin, Vector3 extends, Vector3 direction);
bool IsPointWithinRectangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c, Vector3 d);  // corners in order

float Average(std::span<const float> values);
Vector3 RotateDirectionForAngle(Vector3 direction, float angle, Vector3 axis);

// Seconds until something pushed with `force` and slowed by `drag` has travelled `distance`. Empty if it stops before, or takes 10 seconds
// or more.
std::optional<float> TryGetEstimatedTimeToReachDistance(float distance, float force, float drag);

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
