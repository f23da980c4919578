/*
 * Turns debug shapes into flat quads for one camera, in the color that was set last.
 */
#include "toolkit/debug/gizmos.h"

#include <glm/geometric.hpp>

#include <array>

namespace Tarnwick::inline Utilities {

void Gizmos::DrawLine(Vector3 from, Vector3 to)
{
    // The width grows with the distance from the eye, so a line looks about equally thin near and
    // far.
    auto end = [this](Vector3 point) { return Engine::RibbonPoint{point, 0.002f * glm::distance(point, eye_.position), color_}; };
    Engine::AddRibbon(quads_, std::array{end(from), end(to)}, eye_);
}

void Gizmos::DrawSphere(Vector3 middle, float radius)
{
    // A disc spanned by the eye's right and up faces the camera and so passes for a sphere.
    Engine::AddShape(quads_, Engine::FlatShape::Disc, middle, eye_.right * radius, eye_.up * radius, color_);
}

void Gizmos::DrawCube(Vector3 middle, Vector3 size)
{
    Vector3 right(size.x / 2, 0, 0), up(0, size.y / 2, 0), forward(0, 0, size.z / 2);
    auto addSides = [&](Vector3 outwards, Vector3 x, Vector3 y) {
        for (float side : {-1.0f, 1.0f}) Engine::AddShape(quads_, Engine::FlatShape::Square, middle + outwards * side, x, y, color_);
    };
    addSides(right, forward, up);
    addSides(up, right, forward);
    addSides(forward, right, up);
}

void Gizmos::DrawQuadGizmo(Vector3 corner0, Vector3 corner1, Vector3 corner2, Vector3 corner3, Engine::Color color)
{
    SetColor(color);
    // The corners must go round in order, with corner0 to corner1 along x, because their distances
    // become sizes along the axes. The color stays set for later shapes.
    DrawCube((corner0 + corner1 + corner2 + corner3) / 4.0f, {glm::distance(corner0, corner1), 0.3f, glm::distance(corner0, corner3)});
}

}  // namespace Tarnwick::inline Utilities
