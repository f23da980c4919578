/*
 * Tests whether points lie in cones and rectangles, and estimates travel times. The widened cone
 * combines two plain cones with the rectangle test, which turns its direction into four corners
 * and compares areas. No state is kept between calls.
 */
#include "toolkit/math/geometry.h"

#include "toolkit/math/floats.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <numeric>

namespace Tarnwick::inline Utilities {
namespace Math {

namespace {
float AngleBetween(Vector3 a, Vector3 b)
{
    float lengths = glm::length(a) * glm::length(b);
    // Rounding can push the quotient just past 1, where acos gives NaN, hence the clamp. A target
    // at the cone's origin gets angle 0 and so passes the angle check.
    return lengths < 1e-15f ? 0 : ToDeg(std::acos(std::clamp(glm::dot(a, b) / lengths, -1.0f, 1.0f)));
}
float AreaOnGround(Vector3 a, Vector3 b, Vector3 c) { return std::abs((b.x - a.x) * (c.z - a.z) - (c.x - a.x) * (b.z - a.z)) / 2; }
}  // namespace

bool IsPositionInsideCone(Vector3 origin, Vector3 target, Vector3 direction, float maxAngle, float maxDistance)
{
    if (ApproximatelyZero(glm::length(direction))) return false;
    return glm::distance(origin, target) <= maxDistance && AngleBetween(direction, target - origin) <= maxAngle;
}

bool IsPositionInsideConeWithRadius(Vector3 origin, Vector3 target, Vector3 direction, float coneRadius, float angle, float distance)
{
    if (ApproximatelyZero(glm::length(direction))) return false;
    // The direction must be flat and of length 1 for the width to be right: with (0, 0, 1) and
    // coneRadius 2, the edges lie at x = -2 and 2.
    auto left = origin + PerpendicularLeft(direction) * coneRadius;
    auto right = origin + PerpendicularRight(direction) * coneRadius;
    return IsPositionInsideCone(left, target, direction, angle, distance) ||
           IsPositionInsideCone(right, target, direction, angle, distance) ||
           IsPointWithinRectangle(target, left, {2 * coneRadius, 0, distance}, direction);
}

bool IsPointWithinRectangle(Vector3 point, Vector3 origin, Vector3 extends, Vector3 direction)
{
    auto side = PerpendicularRight(direction) * extends.x;
    auto forward = direction * extends.z;
    return IsPointWithinRectangle(point, origin, origin + side, origin + side + forward, origin + forward);
}

bool IsPointWithinRectangle(Vector3 point, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
{
    constexpr float rounding = 1 + 1e-5f;
    float triangles = AreaOnGround(point, a, b) + AreaOnGround(point, b, c) + AreaOnGround(point, c, d) + AreaOnGround(point, d, a);
    // Inside, the four triangles just fill the rectangle; outside, they add up to more. In a 4 by
    // 2 rectangle the centre gives 2 + 2 + 2 + 2 = 8, but a point 1 beyond the middle of a long
    // side gives 12.
    return triangles <= glm::distance(a, b) * glm::distance(b, c) * rounding;
}

float Average(std::span<const float> values)
{
    // An empty span gives 0 / 0, which is NaN.
    return std::accumulate(values.begin(), values.end(), 0.0f) / static_cast<float>(values.size());
}

Vector3 RotateDirectionForAngle(Vector3 direction, float angle, Vector3 axis)
{
    return glm::angleAxis(ToRad(angle), glm::normalize(axis)) * direction;
}

std::optional<float> TryGetEstimatedTimeToReachDistance(float distance, float force, float drag)
{
    constexpr float step = 0.05f;
    if (force <= 1) return std::nullopt;
    float time = 0, travelled = 0;
    // Each step slows the speed before moving. Force 10 and drag 2 reach 0.45, 0.855 and 1.2195,
    // so distance 1 takes 0.15 seconds. At most 199 steps are made, which is 9.95 seconds.
    for (int steps = 0; travelled < distance; ++steps) {
        if (steps == 199) return std::nullopt;
        time += step;
        force *= 1 - step * drag;
        travelled += force * step;
    }
    return time;
}

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
