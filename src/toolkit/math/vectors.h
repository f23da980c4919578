// Directions and single components of vectors. The ground is the plane of x and z.
#pragma once
#include "engine/values/rect.h"

#include <array>
#include <span>

namespace Engine {
class Random;
}

namespace Tarnwick::inline Utilities {

using Engine::Vector2;
using Engine::Vector3;

inline Vector3 YtoZ(Vector2 v) { return {v.x, 0, v.y}; }  // onto the ground
inline Vector3 YtoZ(Vector3 v) { return {v.x, 0, v.y}; }
inline Vector2 ZtoY(Vector3 v) { return {v.x, v.z}; }  // from the ground
inline Vector3 ToVector3(Vector2 v) { return {v.x, v.y, 0}; }
inline Vector2 AsVector2(Vector3 v) { return {v.x, v.y}; }

inline Vector2 SetX(Vector2 v, float x) { return {x, v.y}; }
inline Vector2 SetY(Vector2 v, float y) { return {v.x, y}; }
inline Vector3 SetX(Vector3 v, float x) { return {x, v.y, v.z}; }
inline Vector3 SetY(Vector3 v, float y) { return {v.x, y, v.z}; }
inline Vector3 SetZ(Vector3 v, float z) { return {v.x, v.y, z}; }
inline Vector3 FlipX(Vector3 v) { return {-v.x, v.y, v.z}; }
inline Vector3 FlipY(Vector3 v) { return {v.x, -v.y, v.z}; }
inline Vector3 FlipZ(Vector3 v) { return {v.x, v.y, -v.z}; }
inline constexpr Vector3 flatOne{1, 0, 1};
float GetMax(Vector3 v);  // the largest component

Vector2 Div(Vector2 v, Vector2 by);  // 0 where the divisor is almost 0
Vector2 Clamp(Vector2 v, const Engine::Rect& area);
Vector2 Clamp(Vector2 v, Vector2 least, Vector2 most);
Vector3 Clamp(Vector3 v, Vector3 least, Vector3 most);
bool Approximately(Vector3 a, Vector3 b, float tolerance);  // in every component

Vector2 Direction(Vector2 from, Vector2 to);    // of length 1, and from `to` towards `from`; the points must differ
Vector3 DirectionTo(Vector3 from, Vector3 to);  // of length 1; zero if the points almost coincide
Vector3 Normalized(Vector3 v);                  // the same from the origin
Vector2 Rotate(Vector2 v, float degrees);       // clockwise
inline Vector3 PerpendicularRight(Vector3 v) { return {v.z, 0, -v.x}; }
inline Vector3 PerpendicularLeft(Vector3 v) { return {-v.z, 0, v.x}; }
Vector2 GetClosestPoint(Vector2 origin, std::span<const Vector2> points);  // the origin itself if there are none
Vector2 RandomDirection();
// The direction on the ground, turned by a random angle of at most half the range to either side.
Vector3 RandomDirectionWithinAngle(Vector3 direction, float angleRange, Engine::Random& random);
float GetRandom(Vector2 range);  // between x and y
inline constexpr std::array<Vector2, 4> fourDirections = {Vector2(-1, 0), Vector2(1, 0), Vector2(0, 1), Vector2(0, -1)};

}  // namespace Tarnwick::inline Utilities
