// What canvases are drawn from: four-cornered pieces, each a part of a rounded shape that shows a part of a texture.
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
    Vector2 picture;      // point of the texture, from 0 to 1
    Vector2 place;        // from the middle of the shape
    Vector2 halfSize;     // of the shape
    float radius;         // of its corners
    float thickness;      // of a ring; 0: filled
    float softness;       // distance over which its edges fade; 0: sharp
    std::uint32_t color;  // multiplies the texture
    std::uint32_t grey;   // 255: without color
};
using Quad = std::array<CanvasVertex, 4>;  // around the piece
using Quads = std::vector<Quad>;

// Adds what lies inside the rectangle.
void AddClipped(const Quad& quad, const Rect& inside, Quads& quads);
// A large shape has a middle that no edge comes near, which a ring leaves clear.
struct Parts {
    Quads rim;
    Quads middle;
};
Parts Divide(const Quad& quad);
bool HasEdges(const Quad& quad);  // or shows all of its texture's part
// Whether it is a shape through which and beside which nothing of the area is seen.
bool Hides(const Quad& quad, const Rect& area);
// Adds the part of a pie that begins at the top and turns clockwise about the quad's middle; share 1 is all of it.
void AddSlice(const Quad& quad, float share, Quads& quads);
// Adds so many equal slices with gaps of the same width between them; the first stands upright.
void AddRays(const Quad& quad, int count, Quads& quads);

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
