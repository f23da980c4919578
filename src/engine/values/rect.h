// An axis-aligned rectangle; y grows upwards.
#pragma once
#include "engine/values/vector.h"

namespace Engine {

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;  // x and y of its lower left corner

    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr Vector2 Min() const { return {x, y}; }
    constexpr Vector2 Size() const { return {width, height}; }
    constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    // Includes the left and lower edges, but not the right and upper ones.
    constexpr bool Contains(Vector2 point) const { return point.x >= x && point.x < Right() && point.y >= y && point.y < Top(); }
    constexpr Rect Grown(float by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
    friend constexpr bool operator==(Rect, Rect) = default;
};

}  // namespace Engine
