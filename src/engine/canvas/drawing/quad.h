// The quads that canvases are drawn from. Each is a part of a rounded shape that shows a part of a texture.
#pragma once
#include "engine/values/color.h"
#include "engine/values/rect.h"

#include <array>
#include <cstdint>
#include <vector>

namespace Engine {

class Texture;

std::uint32_t ScaleAlpha(std::uint32_t color, float share);

struct CanvasVertex {
    Vector3 position;
    Vector2 picture;      // point in the texture, from 0 to 1
    Vector2 place;        // from the middle of the shape
    Vector2 halfSize;     // of the shape
    float radius;         // of its corners
    float thickness;      // of a ring; 0: filled
    float softness;       // distance over which its edges fade; 0: sharp
    std::uint32_t color;  // multiplies the texture
    std::uint32_t grey;   // 255: without color
};
using Quad = std::array<CanvasVertex, 4>;  // in order around the piece
using Quads = std::vector<Quad>;

// Adds the part of the quad that lies inside the rectangle.
void AddClipped(const Quad& quad, const Rect& inside, Quads& quads);
// Splits off the middle of a large shape, which no edge comes near. A ring's middle is left out.
struct Parts {
    Quads rim;
    Quads middle;
};
Parts Divide(const Quad& quad);
bool HasEdges(const Quad& quad);  // if false, it shows its whole part of the texture
// Whether it covers the whole area with a plain, opaque shape.
bool Hides(const Quad& quad, const Rect& area);
// Adds a slice of the quad that starts at the top and extends clockwise around its middle; a share of 1 is the whole quad.
void AddSlice(const Quad& quad, float share, Quads& quads);
// Adds `count` equal slices with gaps of the same width between them; the first points upwards. Their sides fade out over the
// distance `fading`.
void AddRays(const Quad& quad, int count, Quads& quads, float fading = 0);

struct ShapeStyle {
    Color color;
    Color lowerColor;  // at the bottom
    float radius = 0;
    float thickness = 0;
    float softness = 0;
};
Quad ShapeQuad(const Rect& area, const ShapeStyle& style);
Quad PictureQuad(const Rect& area, const Rect& picture, Color color);

}  // namespace Engine
