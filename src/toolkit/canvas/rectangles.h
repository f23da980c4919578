// Where rectangles of a canvas are in the world, and whether a camera sees them.
#pragma once
#include "engine/canvas/rect_transform.h"
#include "engine/graphics/camera.h"

namespace Tarnwick::inline Ui {

int CountCornersVisibleFrom(const Engine::RectTransform& rect, const Engine::Camera& camera);
inline bool IsVisibleFrom(const Engine::RectTransform& rect, const Engine::Camera& camera)
{
    return CountCornersVisibleFrom(rect, camera) > 0;
}
inline bool IsFullyVisibleFrom(const Engine::RectTransform& rect, const Engine::Camera& camera)
{
    return CountCornersVisibleFrom(rect, camera) == 4;
}

Engine::Rect GetWorldRect(const Engine::RectTransform& rect);  // in x and y
float GetMaxWorldSize(const Engine::RectTransform& rect);      // half of its longer side

}  // namespace Tarnwick::inline Ui
