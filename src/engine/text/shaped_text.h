// A text turned into glyphs, once for all widths: paragraphs of runs in reading order. Arabic letters are joined here.
#pragma once
#include "engine/text/markup.h"

#include <cstdint>

namespace Engine {

struct ShapedGlyph {
    std::uint32_t glyph;
    std::uint32_t character;  // index of the first character that it stands for
    float advance, offsetX, offsetY;
};

// Characters that share a font, a style and a direction. The glyphs are in visual order.
struct ShapedRun {
    const Font* font;
    TextStyle style;
    std::uint8_t level;  // of the bidirectional algorithm; odd: right to left
    std::uint32_t begin, end;
    std::vector<ShapedGlyph> glyphs;
};

struct ShapedText {
    struct Paragraph {
        std::uint32_t begin, end;  // characters, without the line break
        std::vector<ShapedRun> runs;
    };
    std::u32string characters;
    std::vector<Paragraph> paragraphs;
};

ShapedText Shape(StyledText text, const Font& font, const Font& boldFont);

}  // namespace Engine
