#include "engine/text/glyph_atlas.h"

#include <algorithm>

namespace Engine {

namespace {
constexpr int largest = 4096;
constexpr int gap = 2;  // each glyph is surrounded by one transparent pixel
}  // namespace

const GlyphAtlas::Place& GlyphAtlas::Find(const Font& font, std::uint32_t glyph, int pixelSize, int outline)
{
    Key key{&font, glyph, pixelSize, outline};
    if (auto known = places_.find(key); known != places_.end()) return known->second;
    auto place = Add(font.Draw(glyph, pixelSize, outline), pixelSize);  // which may clear the others
    return places_[key] = place;
}

GlyphAtlas::Place GlyphAtlas::Add(const GlyphPicture& glyph, int pixelSize)
{
    if (glyph.pixels.empty()) return {};
    if (x_ + glyph.width + gap > width_) x_ = 1, y_ += rowHeight_, rowHeight_ = 0;
    if (y_ + glyph.height + gap > height_) {
        auto& shorter = height_ < width_ ? height_ : width_;
        shorter = std::min(shorter * 3 / 2, largest);
        Clear();
    }

    int fullWidth = glyph.width + 2, fullHeight = glyph.height + 2;
    Addition addition{x_ - 1, y_ - 1, fullWidth, fullHeight, {}};
    addition.pixels.resize(static_cast<std::size_t>(fullWidth * fullHeight));
    for (int row = 0; row < glyph.height; ++row)
        std::copy_n(glyph.pixels.begin() + row * glyph.width, glyph.width, addition.pixels.begin() + (glyph.height - row) * fullWidth + 1);
    additions_.push_back(std::move(addition));

    // The glyph is shown up to the middle of its transparent pixels, which smooths its edges without mixing in its neighbours.
    constexpr float edge = 0.5f;
    float toText = glyph.scale / static_cast<float>(pixelSize);
    auto width = static_cast<float>(glyph.width) + 2 * edge, height = static_cast<float>(glyph.height) + 2 * edge;
    auto right = static_cast<float>(width_), top = static_cast<float>(height_);
    Place place{{(static_cast<float>(x_) - edge) / right, (static_cast<float>(y_) - edge) / top, width / right, height / top},
                {(glyph.left - edge) * toText, (glyph.top + edge - height) * toText, width * toText, height * toText},
                glyph.isColored};
    x_ += glyph.width + gap;
    rowHeight_ = std::max(rowHeight_, glyph.height + gap);
    return place;
}

// Goes by the first height: a grown atlas that is half full of old glyphs would soon grow again.
void GlyphAtlas::Renew()
{
    if (y_ > firstHeight / 2) Clear();
}

void GlyphAtlas::Clear()
{
    ++edition_;
    places_.clear();
    additions_ = {{0, 0, 3, 3, std::vector<std::uint32_t>(9, 0xffffffff)}};
    x_ = 5, y_ = 1, rowHeight_ = 5;
}

}  // namespace Engine
