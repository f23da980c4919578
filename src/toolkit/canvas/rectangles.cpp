/*
 * Measures canvas rectangles by their world corners, either against a camera's screen or as a size
 * taken from the lengths of two sides.
 */
#include "toolkit/canvas/rectangles.h"

#include "engine/window/screen.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Tarnwick::inline Ui {

using Engine::Vector2;

int CountCornersVisibleFrom(const Engine::RectTransform& rect, const Engine::Camera& camera)
{
    auto size = Engine::Screen::Current().Size();
    Engine::Rect screen{0, 0, size.x, size.y};
    return static_cast<int>(
        std::ranges::count_if(rect.WorldCorners(), [&](auto corner) { return screen.Contains(camera.WorldToScreen(corner)); }));
}

Engine::Rect GetWorldRect(const Engine::RectTransform& rect)
{
    auto corners = rect.WorldCorners();
    Vector2 bottomLeft = corners[0], topLeft = corners[1], topRight = corners[2];
    // Sides are measured from corner to corner, so a rectangle turned within the plane keeps its
    // own width and height; x and y are those of its bottom left corner.
    return {bottomLeft.x, bottomLeft.y, glm::distance(topLeft, topRight), glm::distance(bottomLeft, topLeft)};
}

float GetMaxWorldSize(const Engine::RectTransform& rect)
{
    auto size = GetWorldRect(rect).Size();
    return std::max(size.x, size.y) / 2;
}

}  // namespace Tarnwick::inline Ui
