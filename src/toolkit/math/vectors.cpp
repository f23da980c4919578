/*
 * Implements the less trivial vector helpers: limits, directions, rotation and random picks. Most
 * directions go through one helper that returns zero for very short vectors instead of dividing by
 * their length. Turning on the ground is done in two dimensions and then carried back.
 */
#include "toolkit/math/vectors.h"

#include "engine/values/random.h"
#include "toolkit/math/floats.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace Tarnwick::inline Utilities {

namespace {
template <class Vector> Vector NormalizedOrZero(Vector v)
{
    float length = glm::length(v);
    return length > 0.00001f ? v / length : Vector(0);
}
}  // namespace

float GetMax(Vector3 v) { return std::max({v.x, v.y, v.z}); }

Vector2 Div(Vector2 v, Vector2 by)
{
    auto divide = [](float a, float b) { return std::abs(b) > 0.0001f ? a / b : 0; };
    return {divide(v.x, by.x), divide(v.y, by.y)};
}

Vector2 Clamp(Vector2 v, const Engine::Rect& area) { return Clamp(v, area.Min(), area.Min() + area.Size()); }
Vector2 Clamp(Vector2 v, Vector2 least, Vector2 most) { return glm::clamp(v, least, most); }
Vector3 Clamp(Vector3 v, Vector3 least, Vector3 most) { return glm::clamp(v, least, most); }

// The comparison is strict, so with tolerance 0 even equal vectors fail. GetMax respects signs,
// hence the absolute values first.
bool Approximately(Vector3 a, Vector3 b, float tolerance) { return GetMax(glm::abs(a - b)) < tolerance; }

Vector2 Direction(Vector2 from, Vector2 to) { return glm::normalize(from - to); }
Vector3 DirectionTo(Vector3 from, Vector3 to) { return NormalizedOrZero(to - from); }
Vector3 Normalized(Vector3 v) { return NormalizedOrZero(v); }

Vector2 Rotate(Vector2 v, float degrees)
{
    // The minus makes the turn clockwise with y pointing up: (0, 1) turned by 90 becomes (1, 0).
    float angle = ToRad(-degrees), sine = std::sin(angle), cosine = std::cos(angle);
    return {v.x * cosine - v.y * sine, v.x * sine + v.y * cosine};
}

Vector2 GetClosestPoint(Vector2 origin, std::span<const Vector2> points)
{
    auto closest = std::ranges::min_element(points, {}, [=](Vector2 point) { return glm::distance(origin, point); });
    return closest == points.end() ? origin : *closest;
}

Vector2 RandomDirection()
{
    auto& random = Engine::Random::Current();
    // Drawn in its own statement because the order in which arguments are evaluated isn't fixed;
    // this way x always takes the first number.
    float x = random.Between(-1, 1);
    return NormalizedOrZero(Vector2(x, random.Between(-1, 1)));
}

Vector3 RandomDirectionWithinAngle(Vector3 direction, float angleRange, Engine::Random& random)
{
    // A range of 60 turns by -30 to 30 degrees. Height is dropped, so a vertical direction gives
    // zero.
    return YtoZ(NormalizedOrZero(Rotate(ZtoY(direction), random.Between(-angleRange / 2, angleRange / 2))));
}

float GetRandom(Vector2 range) { return Engine::Random::Current().Between(range.x, range.y); }

}  // namespace Tarnwick::inline Utilities
