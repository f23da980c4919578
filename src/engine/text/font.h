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
    float left = 0, top = 0;  // of its upper left corner from the pen on the base line, in pixels; y upwards
    float scale = 1;          // pixels asked for, for each pixel of the picture: above 1 when the font has no larger one
    bool isColored = false;   // it brings its own colors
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

    Rect Area(std::uint32_t glyph) const;  // what it covers, from the pen on the base line
    // The outline makes it thicker by so many pixels all around.
    GlyphPicture Draw(std::uint32_t glyph, int pixelSize, int outline = 0) const;
    hb_font_t* Shaper() const;
    float UnitsPerSize() const { return unitsPerSize_; }  // of the shaper

private:
    struct Faces;
    std::unique_ptr<Faces> faces_;
    std::string name_;
    float unitsPerSize_ = 1;
    float lineHeight_ = 1;
    float capitalHeight_ = 0.7f;
};

}  // namespace Engine
