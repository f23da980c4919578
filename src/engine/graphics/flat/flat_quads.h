// Quads in the world, and the functions that build shapes and ribbons from them.
#pragma once
#include "engine/description/names.h"
#include "engine/values/color.h"
#include "engine/values/vector.h"

#include <array>
#include <cstdint>
#include <span>
#include <vector>

namespace Engine {

struct Eye {  // of the camera
    Vector3 position;
    Vector3 right, up, forward;
};

enum class FlatShape : std::uint8_t {
    Square,
    Disc,
    Ring,
    Glow,
    Bow  // the lower half of a ring that is half as thick
};
ENUMERATORS(FlatShape, Square, Disc, Ring, Glow, Bow)

struct FlatVertex {
    Vector3 position;
    Vector2 picture;  // point in the glyph atlas; (0, 0) is white
    Vector2 place;    // within the shape, from (-1, -1) to (1, 1)
    float shape;
    std::uint32_t color;
};
using FlatQuads = std::vector<std::array<FlatVertex, 4>>;

// `right` and `up` reach from the middle to the edges.
void AddShape(FlatQuads& quads, FlatShape shape, Vector3 middle, Vector3 right, Vector3 up, Color color);

struct RibbonPoint {
    Vector3 position;
    float width;
    Color color;
};
// A band through all points, with its broad side towards the camera.
void AddRibbon(FlatQuads& quads, std::span<const RibbonPoint> points, const Eye& eye);

}  // namespace Engine
