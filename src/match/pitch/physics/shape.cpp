/*
 * Measures how resting and moving points meet boxes with rounded corners. Input is turned into the
 * shape's own axes, where the box is upright around zero, and resulting vectors are turned back;
 * as forward has length 1, distances and shares stay the same.
 */
#include "match/pitch/physics/shape.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace Tarnwick::Pellaro::Ingame::Physics {

namespace {

Vector2 ToLocal(const Place& place, Vector2 direction) { return {glm::dot(direction, place.Right()), glm::dot(direction, place.forward)}; }
Vector2 FromLocal(const Place& place, Vector2 direction) { return place.Right() * direction.x + place.forward * direction.y; }

// Both the point and the result are relative to the shape's own axes.
Distance LocalDistance(const Shape& shape, Vector2 point)
{
    // Mirrors the point so that one corner serves for all four. For halfSize {2, 1}, radius 0 and
    // point {-3, 0}, beyond is {1, -1}, the way out {-1, 0} and the length 1.
    Vector2 side{point.x < 0 ? -1 : 1, point.y < 0 ? -1 : 1};
    Vector2 beyond = point * side - shape.halfSize;
    Vector2 outside = glm::max(beyond, Vector2(0));
    if (float length = glm::length(outside); length > 0) return {side * outside / length, length - shape.radius};
    // Inside the core neither part is above 0, and the greater one belongs to the nearer side.
    if (beyond.x > beyond.y) return {{side.x, 0}, beyond.x - shape.radius};
    return {{0, side.y}, beyond.y - shape.radius};
}

std::optional<Touch> TouchDisc(Vector2 from, Vector2 move, float radius)
{
    float a = glm::dot(move, move), b = glm::dot(from, move), c = glm::dot(from, from) - radius * radius;
    float root = b * b - a * c;
    // Without any move b is 0 too, so the division by a is never reached with 0.
    if (b >= 0 || root < 0) return {};
    float share = std::max(0.0f, (-b - std::sqrt(root)) / a);
    if (share > 1) return {};
    return Touch{glm::normalize(from + move * share), share};
}

}  // namespace

Distance DistanceTo(const Shape& shape, const Place& place, Vector2 point)
{
    auto distance = LocalDistance(shape, ToLocal(place, point - place.position));
    return {FromLocal(place, distance.away), distance.length};
}

std::optional<Touch> FirstTouch(const Shape& shape, const Place& place, Vector2 from, Vector2 move)
{
    Vector2 start = ToLocal(place, from - place.position), way = ToLocal(place, move);
    if (auto [away, length] = LocalDistance(shape, start); length <= 0) {
        if (glm::dot(way, away) < 0) return Touch{FromLocal(place, away), 0};
        return {};
    }
    // First the box around the rounded shape, axis by axis.
    Vector2 border = shape.halfSize + shape.radius;
    float enters = 0, leaves = 1;
    // Stays -1 if the start is already within the border, outside the curve of a corner; then only
    // the corner's disc can be met.
    int side = -1;
    for (int axis : {0, 1}) {
        if (way[axis] == 0) {
            if (std::abs(start[axis]) > border[axis]) return {};
            continue;
        }
        float in = (std::copysign(border[axis], -way[axis]) - start[axis]) / way[axis];
        float out = (std::copysign(border[axis], way[axis]) - start[axis]) / way[axis];
        if (in > enters) enters = in, side = axis;
        leaves = std::min(leaves, out);
    }
    if (enters > leaves) return {};
    Vector2 met = start + way * enters;
    // Near a rounded corner the border is met too early. With halfSize {1, 1} and radius 0.5, a
    // move of {-4, 0} from {3, 1.4} meets the border at share 0.375, but the disc around {1, 1} at
    // 0.425.
    Vector2 corner = glm::clamp(met, -shape.halfSize, shape.halfSize);
    if (side >= 0 && (shape.radius == 0 || corner[1 - side] == met[1 - side])) {
        Vector2 normal{0};
        normal[side] = way[side] < 0 ? 1.0f : -1.0f;
        return Touch{FromLocal(place, normal), enters};
    }
    auto touch = TouchDisc(start - corner, way, shape.radius);
    if (touch) touch->normal = FromLocal(place, touch->normal);
    return touch;
}

bool IsTouchedOn(const Shape& shape, const Place& place, Vector2 from, Vector2 to)
{
    // FirstTouch is silent about a start inside that moves outwards, so the start is tested by
    // itself.
    return DistanceTo(shape, place, from).length <= 0 || FirstTouch(shape, place, from, to - from);
}

}  // namespace Tarnwick::Pellaro::Ingame::Physics
