#include "engine/canvas/graphics/text.h"

#include "engine/animation/easing.h"
#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/text/fonts.h"

#include <glm/gtc/quaternion.hpp>

#include <algorithm>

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
    shapedColor_ = color;
    return shaped_.emplace(ShapeContent());
}

ShapedText Text::ShapeAs(const std::string& shown, const std::string& fontName) const
{
    auto& fonts = Fonts::Installed();
    TextStyle style{size, color, false};
    return Shape(tags ? ReadMarkup(shown, style) : PlainText(shown, style), fonts.Find(fontName), fonts.Find("Bold"));
}

PlacedText Text::Placed() { return Arrange(Shaped(), Arrangement(), GetRect().Area()); }

LayoutSizes Text::WantedSizes(Axis axis) { return {0, axis == Axis::Horizontal ? PreferredWidth() : PreferredHeight(), unset}; }

void Text::Draw(Quads& quads, float pixelsPerUnit)
{
    auto placed = Placed();
    quads.reserve(placed.glyphs.size() * (outline > 0 ? 4 : shadow != 0 ? 2 : 1));
    auto drawLetters = [&](auto draw) {
        for (std::size_t letter = 0; letter < placed.glyphs.size(); ++letter) {
            auto first = quads.size();
            draw(placed.glyphs[letter]);
            if (arrived < 1 || lean != 0) MoveLetter(placed, letter, std::span(quads).subspan(first));
        }
    };
    if (outline > 0) {
        for (int layer = shadow != 0 ? 2 : 0; layer >= 0; --layer)  // as if cut from a board
            drawLetters([&](auto& glyph) {
                AddGlyphShadow(glyph, shadow * static_cast<float>(layer) / 2, outlineColor, pixelsPerUnit, quads, outline);
            });
    } else if (shadow != 0) drawLetters([&](auto& glyph) { AddGlyphShadow(glyph, shadow, shadowColor, pixelsPerUnit, quads); });
    drawLetters([&](auto& glyph) { AddGlyph(glyph, pixelsPerUnit, quads); });
}

void Text::MoveLetter(const PlacedText& placed, std::size_t letter, std::span<Quad> pieces) const
{
    constexpr float leap = 3;  // a letter takes as long to pop up as this many letters take to start
    auto& glyph = placed.glyphs[letter];
    float begun = arrived * (static_cast<float>(placed.glyphs.size()) + leap - 1) - static_cast<float>(letter);
    float scale = Ease(Easing::OutBack, std::clamp(begun / leap, 0.0f, 1.0f));
    auto turn = glm::angleAxis(glm::radians(letter % 2 == 0 ? lean : -lean), Vector3(0, 0, 1));
    Vector3 middle(glyph.pen + Vector2(glyph.advance, glyph.font->CapitalHeight() * glyph.size) * 0.5f, 0);
    for (auto& piece : pieces)
        for (auto& corner : piece) corner.position = middle + turn * (corner.position - middle) * scale;
}

}  // namespace Engine
