#include "engine/text/glyph_atlas.h"

#include <algorithm>

namespace Engine {

namespace {
constexpr int largest = 4096;
constexpr int gap = 2;  // each glyph is shown with one pixel around it, so that its edges are smoothed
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
    if (x_ + glyph.width + gap > size_) x_ = 1, y_ += rowHeight_, rowHeight_ = 0;
    if (y_ + glyph.height + gap > size_) Clear();

    Addition addition{x_, y_, glyph.width, glyph.height, {}};
    addition.pixels.reserve(glyph.pixels.size());
    for (int row = glyph.height - 1; row >= 0; --row) {
        auto begin = glyph.pixels.begin() + row * glyph.width;
        addition.pixels.insert(addition.pixels.end(), begin, begin + glyph.width);
    }
    additions_.push_back(std::move(addition));

    auto size = static_cast<float>(size_), toText = glyph.scale / static_cast<float>(pixelSize);
    auto width = static_cast<float>(glyph.width + 2), height = static_cast<float>(glyph.height + 2);
    Place place{{static_cast<float>(x_ - 1) / size, static_cast<float>(y_ - 1) / size, width / size, height / size},
                {(glyph.left - 1) * toText, (glyph.top + 1 - height) * toText, width * toText, height * toText},
                glyph.isColored};
    x_ += glyph.width + gap;
    rowHeight_ = std::max(rowHeight_, glyph.height + gap);
    return place;
}

void GlyphAtlas::Clear()
{
    size_ = std::min(size_ * 2, largest);
    ++edition_;
    places_.clear();
    additions_ = {{0, 0, 3, 3, std::vector<std::uint32_t>(9, 0xffffffff)}};
    x_ = 5, y_ = 1, rowHeight_ = 5;
}

}  // namespace Engine
