// Breaks a shaped text into lines and places its glyphs in a box. Lengths are in units of the canvas, y upwards.
#pragma once
#include "engine/text/shaped_text.h"
#include "engine/values/rect.h"

namespace Engine {

// The cells of a grid of three by three, row by row from the upper left.
enum class Alignment { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight };
ENUMERATORS(Alignment, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight)
constexpr float HorizontalShare(Alignment alignment) { return static_cast<float>(static_cast<int>(alignment) % 3) / 2; }  // 0 left, 1 right
constexpr float ShareFromTop(Alignment alignment) { return static_cast<float>(static_cast<int>(alignment) / 3) / 2; }

struct TextArrangement {
    Alignment alignment = Alignment::MiddleCenter;
    bool wraps = true;
    float lineSpacing = 1;    // times the font's line height
    float smallestScale = 1;  // below 1: how far the text may shrink to fit its box
    int mostLines = 0;        // above 0: the text shrinks rather than break into more lines
};

struct PlacedGlyph {
    const Font* font;
    std::uint32_t glyph;
    std::uint32_t character;
    float size;
    Vector2 pen;  // on the baseline
    float advance;
    Color color;
    bool isRightToLeft = false;
};

struct PlacedText {
    std::vector<PlacedGlyph> glyphs;
    Vector2 size{0, 0};  // of the lines
    int lineCount = 0;
    float scale = 1;
};

// The size of the text if its lines may be this long.
Vector2 Measure(const ShapedText& text, const TextArrangement& arrangement, float longestLine = 1e9f);
PlacedText Arrange(const ShapedText& text, const TextArrangement& arrangement, Rect box);

}  // namespace Engine
