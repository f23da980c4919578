// One typeface in one weight. All measures are shares of the text size.
#pragma once
#include "engine/values/rect.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct hb_font_t;

namespace Engine {

// A glyph as pixels: premultiplied red, green, blue, alpha.
struct GlyphPicture {
    int width = 0, height = 0;
    float left = 0, top = 0;  // position of its upper left corner relative to the pen on the baseline, in pixels; y upwards
    float scale = 1;          // requested pixels per pixel of the picture: above 1 if the font has no larger one
    bool isColored = false;   // it has its own colors
    std::vector<std::uint32_t> pixels;
};

class Font {
public:
    Font(std::string name, const std::string& file, int faceIndex);
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;
    ~Font();

    const std::string& Name() const { return name_; }
    bool Has(char32_t character) const;
    float Advance(char32_t character) const;
    float LineHeight() const { return lineHeight_; }
    float CapitalHeight() const { return capitalHeight_; }

    Rect Area(std::uint32_t glyph) const;  // what it covers, relative to the pen on the baseline
    // `outline` thickens the glyph by this many pixels on all sides.
    GlyphPicture Draw(std::uint32_t glyph, int pixelSize, int outline = 0) const;
    hb_font_t* Shaper() const;
    float UnitsPerSize() const { return unitsPerSize_; }  // the shaper's units

private:
    struct Faces;
    std::unique_ptr<Faces> faces_;
    std::string name_;
    float unitsPerSize_ = 1;
    float lineHeight_ = 1;
    float capitalHeight_ = 0.7f;
};

}  // namespace Engine
