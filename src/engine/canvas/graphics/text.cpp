#include "engine/canvas/graphics/text.h"

#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/text/fonts.h"

namespace Engine {

void Text::ContentChanged()
{
    shaped_.reset();
    ShapeChanged();
    GetRect().LayoutChanged();
}

const ShapedText& Text::Shaped()
{
    if (shaped_ && shapedColor_ == color) return *shaped_;
    auto& fonts = Fonts::Installed();
    TextStyle style{size, color, false};
    shapedColor_ = color;
    return shaped_.emplace(Shape(tags ? ReadMarkup(text, style) : PlainText(text, style), fonts.Find(font), fonts.Find("Bold")));
}

PlacedText Text::Placed() { return Arrange(Shaped(), Arrangement(), GetRect().Area()); }

LayoutSizes Text::WantedSizes(Axis axis) { return {0, axis == Axis::Horizontal ? PreferredWidth() : PreferredHeight(), unset}; }

void Text::Draw(Quads& quads, float pixelsPerUnit)
{
    auto placed = Placed();
    quads.reserve(placed.glyphs.size() * (shadow != 0 ? 2 : 1));
    if (shadow != 0)
        for (auto& glyph : placed.glyphs) AddGlyphShadow(glyph, shadow, shadowColor, pixelsPerUnit, quads);
    for (auto& glyph : placed.glyphs) AddGlyph(glyph, pixelsPerUnit, quads);
}

}  // namespace Engine
