// All glyphs in use, in one texture that the texts and emoji of canvases and of the world share.
#pragma once
#include "engine/text/glyph_atlas.h"

#include <memory>
#include <optional>
#include <string>

namespace Engine {

class Texture;

class Glyphs {
public:
    static Glyphs& Current();
    Glyphs();
    ~Glyphs();

    GlyphAtlas& Atlas() { return atlas_; }
    const Texture& Picture();  // of the atlas; needs a drawing context

    std::optional<std::uint32_t> FindEmoji(const std::string& emoji);  // its glyph in the emoji font

private:
    GlyphAtlas atlas_;
    std::unique_ptr<Texture> picture_;
    std::unordered_map<std::string, std::optional<std::uint32_t>> emoji_;
};

}  // namespace Engine
