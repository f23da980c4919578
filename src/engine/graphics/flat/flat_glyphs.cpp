/*
 * Turns emoji and laid-out glyphs into textured quads in the world. Both functions look up the
 * glyph's place in the shared atlas and pass it to Add, which spans the quad along `right` and
 * `up`. The quads hold atlas positions, so they fit only as long as the glyphs stay where they
 * are.
 */
#include "engine/graphics/flat/flat_glyphs.h"

#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/glyphs.h"
#include "engine/text/fonts.h"

namespace Engine {

namespace {
constexpr int pixelSize = 96;  // of all glyphs in the world, whatever their distance

void Add(FlatQuads& quads, const Rect& picture, const Rect& area, Vector3 origin, Vector3 right, Vector3 up, Color color)
{
    auto packed = PackColor(color);
    // `x` and `y` are shares from 0 to 1 of both rectangles. Shape 0 makes the shader cover the
    // whole quad.
    auto corner = [&](float x, float y) {
        return FlatVertex{origin + right * (area.x + x * area.width) + up * (area.y + y * area.height),
                          {picture.x + x * picture.width, picture.y + y * picture.height},
                          {0, 0},
                          0,
                          packed};
    };
    quads.push_back({corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0)});
}
}  // namespace

void AddEmoji(FlatQuads& quads, const Sprite& sprite, Vector3 middle, Vector3 right, Vector3 up, Color color)
{
    auto glyph = Glyphs::Current().FindEmoji(sprite.Data()->emoji);
    if (!glyph) return;
    auto& place = Glyphs::Current().Atlas().Find(Fonts::Installed().Emoji(), *glyph, pixelSize);
    // The area from -1 to 1 makes `right` and `up` reach from the middle to the edges. Only the
    // alpha of `color` is used.
    Add(quads, place.picture, {-1, -1, 2, 2}, middle, right, up, Color().WithAlpha(color.a));
}

void AddGlyph(FlatQuads& quads, const PlacedGlyph& glyph, Vector3 origin, Vector3 right, Vector3 up)
{
    auto& place = Glyphs::Current().Atlas().Find(*glyph.font, glyph.glyph, pixelSize);
    // Glyphs such as spaces have nothing to show.
    if (place.area.width <= 0) return;
    // The atlas area is relative to the font size: with pen.x 10, area.x 0.1 and size 20, the quad
    // starts at 12.
    Rect area{glyph.pen.x + place.area.x * glyph.size, glyph.pen.y + place.area.y * glyph.size, place.area.width * glyph.size,
              place.area.height * glyph.size};
    Add(quads, place.picture, area, origin, right, up, place.isColored ? Color().WithAlpha(glyph.color.a) : glyph.color);
}

}  // namespace Engine
