// The shapes on the ground of a pitch, and how a point meets them. The ground is flat: x is the world's x, y is the world's z.
#pragma once
#include "engine/values/vector.h"

#include <optional>

namespace Tarnwick::Pellaro::Ingame::Physics {

using Engine::Vector2;

inline Vector2 OnGround(Engine::Vector3 world) { return {world.x, world.z}; }
inline Engine::Vector3 InWorld(Vector2 ground, float height = 0) { return {ground.x, height, ground.y}; }

inline bool IsWithin(float reach, Vector2 a, Vector2 b)
{
    Vector2 between = a - b;
    return between.x * between.x + between.y * between.y <= reach * reach;
}

// A box with rounded corners. A disc has no straight sides, a line no depth.
struct Shape {
    Vector2 halfSize{0};
    float radius = 0;

    static Shape Disc(float radius) { return {{0, 0}, radius}; }
    static Shape Box(Vector2 size) { return {size * 0.5f, 0}; }
    Shape Grown(float by) const { return {halfSize, radius + by}; }
};

struct Place {
    Vector2 position{0};
    Vector2 forward{0, 1};  // of length 1

    Vector2 Right() const { return {forward.y, -forward.x}; }
    Vector2 ToGround(Vector2 local) const { return position + Right() * local.x + forward * local.y; }
};

// The distance from a shape to a point, below 0 inside. Here and in `Touch` the vector comes first, to be returned in its own register.
struct Distance {
    Vector2 away;  // the shortest way out of the shape, or further away from it; of length 1
    float length;
};
Distance DistanceTo(const Shape& shape, const Place& place, Vector2 point);

// Where a moving point first touches a shape. A point that starts inside touches it at once if it moves deeper in, otherwise never.
struct Touch {
    Vector2 normal;
    float share;  // of the move, 0 to 1
};
std::optional<Touch> FirstTouch(const Shape& shape, const Place& place, Vector2 from, Vector2 move);

bool IsTouchedOn(const Shape& shape, const Place& place, Vector2 from, Vector2 to);  // anywhere on the way, ends included

}  // namespace Tarnwick::Pellaro::Ingame::Physics
