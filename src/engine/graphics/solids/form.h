// The simple solids that scenes are built from. They stand around the origin; lengths are in metres.
#pragma once
#include "engine/description/names.h"
#include "engine/values/vector.h"

#include <cstdint>
#include <vector>

namespace Engine {

enum class SolidShape : std::uint8_t {
    Box,
    Sphere,    // or an ellipsoid
    Capsule,   // upright; its height includes the round ends
    Cylinder,  // upright
    Plane,     // level, facing up; with a height its `peak` stands up so far, like a net that a ball has hit
    Ring,      // level; flat when its height is 0, else round like a tyre
    Outline    // `points` in x and y, of which z is the depth
};
ENUMERATORS(SolidShape, Box, Sphere, Capsule, Cylinder, Plane, Ring, Outline)

struct Form {
    SolidShape shape = SolidShape::Box;
    Vector3 size{1};              // width, height, depth
    float rounding = 0;           // radius of a box's edges
    float taper = 1;              // width at the top as a share of the width at the bottom
    float cut = 0;                // share of the height that is missing at the bottom of a sphere
    float thickness = 0.1f;       // of a ring, from its outer edge inwards
    float arc = 360;              // degrees of a ring that are there, in front of its middle
    int detail = 16;              // edges around a round shape
    float peak = 0;               // where between its left and its right (-1, 1) a plane with a height is highest
    std::vector<Vector2> points;  // of an outline, counter-clockwise

    bool operator==(const Form&) const = default;
    FIELDS(Form, shape, size, rounding, taper, cut, thickness, arc, detail, peak, points)
};

struct Surface {  // in triangles
    struct Vertex {
        Vector3 position;
        Vector3 normal;
    };
    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> indices;
};
Surface MakeSurface(const Form& form);

}  // namespace Engine
