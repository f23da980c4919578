// Glyphs drawn once for each size and kept side by side in one picture, from which all texts are drawn.
#pragma once
#include "engine/text/font.h"
#include "engine/values/rect.h"

#include <unordered_map>
#include <utility>

namespace Engine {

class GlyphAtlas {
public:
    struct Place {
        Rect picture;  // within the atlas, from 0 to 1
        Rect area;     // from the pen, as shares of the text size
        bool isColored = false;
    };
    struct Addition {  // pixels still to be copied to the graphics card, rows from the bottom up
        int x, y, width, height;
        std::vector<std::uint32_t> pixels;
    };

    // A blank glyph has an empty area and no picture.
    const Place& Find(const Font& font, std::uint32_t glyph, int pixelSize, int outline = 0);

    int Width() const { return width_; }
    int Height() const { return height_; }
    // Counts how often the places of all glyphs have become invalid.
    int Edition() const { return edition_; }
    // Clears an atlas that holds many glyphs, so that those no longer shown make room for new ones. The others must be drawn again, so it
    // is best done while a scene loads.
    void Renew();
    // Repeats the work if glyphs had to move meanwhile, so that all places that it has found are valid.
    template <class Work> void WithAllInPlace(Work&& work)
    {
        constexpr int most = 8;  // by then the atlas has reached its largest size
        for (int i = 0, before = -1; i < most && before != edition_; ++i) {
            before = edition_;
            work();
        }
    }
    std::vector<Addition> TakeAdditions() { return std::exchange(additions_, {}); }

private:
    struct Key {
        const Font* font;
        std::uint32_t glyph;
        int pixelSize;
        int outline;
        bool operator==(const Key&) const = default;
    };
    struct Hash {
        std::size_t operator()(const Key& key) const
        {
            return std::hash<const void*>()(key.font) ^ (static_cast<std::size_t>(key.glyph) << 20) ^
                   static_cast<std::size_t>(key.pixelSize) ^ (static_cast<std::size_t>(key.outline) << 10);
        }
    };
    static constexpr int firstHeight = 1024;

    Place Add(const GlyphPicture& glyph, int pixelSize);
    void Clear();

    std::unordered_map<Key, Place, Hash> places_;
    std::vector<Addition> additions_ = {{0, 0, 3, 3, std::vector<std::uint32_t>(9, 0xffffffff)}};
    int width_ = 2048, height_ = firstHeight;
    int edition_ = 0;
    int x_ = 5, y_ = 1, rowHeight_ = 5;  // where the next one goes
};

}  // namespace Engine
