#include "engine/canvas/graphics/glyph_quads.h"

#include "engine/graphics/glyphs.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// Small glyphs have three pixels for every two on the screen. With fewer, they would be blurred wherever they lie between the screen's
// pixels, as most do; with more, they would have jagged edges on reduced objects. Larger ones need this less and less.
int PixelSize(float sizeOnScreen)
{
    constexpr int largeEnough = 48;
    int size = std::clamp(static_cast<int>(std::lround(sizeOnScreen)), 4, 400);
    return std::max(size, std::min(size * 3 / 2, largeEnough));
}

void Add(const PlacedGlyph& glyph, Vector2 pen, bool keepsColors, Color color, float pixelsPerUnit, Quads& quads, float outline = 0)
{
    int pixelSize = PixelSize(glyph.size * pixelsPerUnit);
    float thickness = outline > 0 ? std::min(outline / glyph.size, 1.0f) : 0;  // or a tiny letter's outline would fill all memory
    int outlinePixels = static_cast<int>(std::lround(thickness * static_cast<float>(pixelSize)));
    const auto& place = Glyphs::Current().Atlas().Find(*glyph.font, glyph.glyph, pixelSize, outlinePixels);
    if (place.area.width <= 0) return;
    Rect area{pen.x + place.area.x * glyph.size, pen.y + place.area.y * glyph.size, place.area.width * glyph.size,
              place.area.height * glyph.size};
    quads.push_back(PictureQuad(area, place.picture, place.isColored && keepsColors ? Color().WithAlpha(color.a) : color));
}

}  // namespace

void AddGlyph(const PlacedGlyph& glyph, float pixelsPerUnit, Quads& quads)
{
    Add(glyph, glyph.pen, true, glyph.color, pixelsPerUnit, quads);
}

void AddGlyphShadow(const PlacedGlyph& glyph, float distance, Color color, float pixelsPerUnit, Quads& quads, float outline)
{
    Add(glyph, glyph.pen - Vector2(0, distance), false, color.WithAlpha(color.a * glyph.color.a), pixelsPerUnit, quads, outline);
}

}  // namespace Engine
