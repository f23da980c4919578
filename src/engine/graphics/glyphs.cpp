/*
 * Keeps the texture in step with the glyph atlas and looks up emoji. Picture uploads what was
 * added to the atlas since its last call, so it has to run after the glyphs of a frame were
 * requested and before they are drawn.
 */
#include "engine/graphics/glyphs.h"

#include "engine/graphics/device/texture.h"
#include "engine/text/fonts.h"
#include "engine/text/shaped_text.h"

#include <cstring>

namespace Engine {

// Defined here because the header only declares Texture, and destroying the unique_ptr needs the
// whole type.
Glyphs::Glyphs() = default;
Glyphs::~Glyphs() = default;

const Texture& Glyphs::Picture()
{
    // A change of the atlas's size replaces the texture, so a reference from an earlier call is
    // then no longer valid.
    if (!picture_ || picture_->Width() != atlas_.Width() || picture_->Height() != atlas_.Height())
        picture_ = std::make_unique<Texture>(atlas_.Width(), atlas_.Height());
    for (auto& addition : atlas_.TakeAdditions()) {
        Engine::Picture part(addition.width, addition.height);
        std::memcpy(part.pixels.data(), addition.pixels.data(), addition.pixels.size() * sizeof(std::uint32_t));
        picture_->Write(addition.x, addition.y, part);
    }
    return *picture_;
}

std::optional<std::uint32_t> Glyphs::FindEmoji(const std::string& emoji)
{
    if (auto known = emoji_.find(emoji); known != emoji_.end()) return known->second;
    auto& font = Fonts::Installed().Emoji();
    auto shaped = Shape(PlainText(emoji, {}), font, font);
    auto& runs = shaped.paragraphs[0].runs;
    // A failed search is stored too, as nullopt, so the same emoji is not shaped again. Of a
    // sequence that yields several glyphs, only the first counts.
    return emoji_[emoji] = runs.empty() ? std::nullopt : std::optional(runs[0].glyphs[0].glyph);
}

}  // namespace Engine
