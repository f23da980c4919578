// The simple solids that scenes are built from. They are centred on the origin; lengths are in metres.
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
    Plane,     // horizontal, facing up; with a height it bulges at its `peak`, like a net hit by a ball
    Ring,      // horizontal; flat if its height is 0, otherwise round like a tyre
    Outline    // `points` in x and y, extruded along z
};
ENUMERATORS(SolidShape, Box, Sphere, Capsule, Cylinder, Plane, Ring, Outline)

struct Form {
    SolidShape shape = SolidShape::Box;
    Vector3 size{1};              // width, height, depth
    float rounding = 0;           // radius of a box's edges
    float taper = 1;              // width at the top as a share of the width at the bottom
    float cut = 0;                // share of a sphere's height that is cut off at the bottom
    float thickness = 0.1f;       // of a ring, from its outer edge inwards
    float arc = 360;              // degrees that a ring spans, centred on its front
    int detail = 16;              // number of edges around a round shape
    float peak = 0;               // where a plane with a height is highest, from -1 (left) to 1 (right)
    std::vector<Vector2> points;  // of an outline, counter-clockwise

    bool operator==(const Form&) const = default;
    FIELDS(Form, shape, size, rounding, taper, cut, thickness, arc, detail, peak, points)
};

struct Surface {  // made of triangles
    struct Vertex {
        Vector3 position;
        Vector3 normal;
    };
    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> indices;
};
Surface MakeSurface(const Form& form);

}  // namespace Engine
