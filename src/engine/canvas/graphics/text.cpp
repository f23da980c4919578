/*
 * Shapes a text, arranges it in its rectangle and draws it letter by letter. The shaped text is
 * cached until the content or color changes; measuring for the layout and drawing both start from
 * it. Drawing puts down the outline or shadow of the whole text first, then the letters. While
 * letters are still arriving or lean, the quads of each are transformed right after they are
 * added.
 */
#include "engine/canvas/graphics/text.h"

#include "engine/animation/easing.h"
#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/text/fonts.h"

#include <glm/gtc/quaternion.hpp>

#include <algorithm>

namespace Engine {

namespace {
bool IsArabic(char32_t c) { return (c >= 0x620 && c < 0x660) || (c > 0x66f && c < 0x6d4); }  // letters and their marks
}  // namespace

void Text::ContentChanged()
{
    shaped_.reset();
    ShapeChanged();
    GetRect().LayoutChanged();
}

const ShapedText& Text::Shaped()
{
    // The color is part of the shaped text, so a new color needs new shaping even if nobody called
    // ContentChanged.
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

// The minimum of 0 lets a layout squeeze the text. The height is measured in the current width, so
// the width must be set before.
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
        // The farthest layer comes first: with shadow 6, the outline is drawn 6, 3 and 0 below the
        // text. Without a shadow, only layer 0 remains.
        for (int layer = shadow != 0 ? 2 : 0; layer >= 0; --layer)  // as if cut from a board
            drawLetters([&](auto& glyph) {
                AddGlyphShadow(glyph, shadow * static_cast<float>(layer) / 2, outlineColor, pixelsPerUnit, quads, outline);
            });
    } else if (shadow != 0) drawLetters([&](auto& glyph) { AddGlyphShadow(glyph, shadow, shadowColor, pixelsPerUnit, quads); });
    drawLetters([&](auto& glyph) { AddGlyph(glyph, pixelsPerUnit, quads); });
}

// Needs `shaped_` to be filled, which Placed does in Draw.
void Text::MoveLetter(const PlacedText& placed, std::size_t letter, std::span<Quad> pieces) const
{
    constexpr float leap = 3;  // a letter takes as long to pop up as this many letters take to start
    auto& glyphs = placed.glyphs;
    auto isArabic = [&](std::size_t i) { return i < glyphs.size() && IsArabic(shaped_->characters[glyphs[i].character]); };
    // At letter 0, `left - 1` wraps around to the largest index, which isArabic rejects as out of
    // range.
    auto left = letter, right = letter;  // Arabic letters are joined, so all of a word move as one
    while (isArabic(letter) && isArabic(left - 1)) --left;
    while (isArabic(letter) && isArabic(right + 1)) ++right;
    auto &first = glyphs[left], &last = glyphs[right];
    auto place = last.character;  // in reading order
    // With 10 characters and `arrived` 0.5, this is 6 minus the place: character 3 has just
    // reached full size, and character 5 is a third of the way. At 1, the last one gets 12 - 9 = 3
    // and is complete too.
    float begun = arrived * (static_cast<float>(shaped_->characters.size()) + leap - 1) - static_cast<float>(place);
    float scale = Ease(Easing::OutBack, std::clamp(begun / leap, 0.0f, 1.0f));
    auto turn = glm::angleAxis(glm::radians(place % 2 == 0 ? lean : -lean), Vector3(0, 0, 1));
    Vector3 middle((first.pen.x + last.pen.x + last.advance) / 2, last.pen.y + last.font->CapitalHeight() * last.size / 2, 0);
    for (auto& piece : pieces)
        for (auto& corner : piece) corner.position = middle + turn * (corner.position - middle) * scale;
}

}  // namespace Engine
