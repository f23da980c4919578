/*
 * Cuts text into paragraphs at line breaks, paragraphs into runs, and lets HarfBuzz turn each run
 * into glyphs. A run has one font, style, direction level and script, because HarfBuzz shapes with
 * one of each at a time. Runs stay in the order of the characters; nothing here puts them in the
 * order in which they are seen. Positions in paragraphs, runs and glyphs count from the start of
 * the whole text.
 */
#include "engine/text/shaped_text.h"

#include "engine/text/fonts.h"

#include <fribidi.h>
#include <hb.h>
#include <memory>
#include <new>

namespace Engine {

namespace {

struct BufferDeleter {
    void operator()(hb_buffer_t* buffer) const { hb_buffer_destroy(buffer); }
};

// Gives each character its embedding level: even ones run left to right, odd ones right to left.
// The paragraph's own direction is found from its letters.
std::vector<FriBidiLevel> Levels(std::u32string_view characters)
{
    auto length = static_cast<FriBidiStrIndex>(characters.size());
    std::vector<FriBidiChar> text(characters.begin(), characters.end());
    std::vector<FriBidiCharType> types(text.size());
    std::vector<FriBidiBracketType> brackets(text.size());
    std::vector<FriBidiLevel> levels(text.size());
    fribidi_get_bidi_types(text.data(), length, types.data());
    fribidi_get_bracket_types(text.data(), length, types.data(), brackets.data());
    FriBidiParType direction = FRIBIDI_PAR_ON;
    if (!text.empty() && !fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), length, &direction, levels.data()))
        throw std::bad_alloc();
    return levels;
}

bool BelongsToPrevious(char32_t c)
{
    // The joiner, variation selectors, skin tones, the keycap frame and combining accents.
    return c == 0x200d || (c >= 0xfe00 && c <= 0xfe0f) || (c >= 0x1f3fb && c <= 0x1f3ff) || c == 0x20e3 || (c >= 0x300 && c < 0x370);
}
constexpr char32_t emojiForm = 0xfe0f;

// Paragraphs must be added in the order of the text, because stretch_ only moves forward.
class Shaper {
public:
    Shaper(ShapedText& shaped, const std::vector<StyledText::Stretch>& stretches, const Font& font, const Font& boldFont)
        : shaped_(shaped),
          stretches_(stretches),
          font_(font),
          boldFont_(boldFont)
    {
    }

    void AddParagraph(std::uint32_t begin, std::uint32_t end)
    {
        auto& paragraph = shaped_.paragraphs.emplace_back(begin, end);
        auto levels = Levels(std::u32string_view(shaped_.characters).substr(begin, end - begin));
        auto script = HB_SCRIPT_COMMON;
        for (auto at = begin; at < end; ++at) {
            while (stretch_ + 1 < stretches_.size() && stretches_[stretch_ + 1].begin <= at) ++stretch_;
            const auto& style = stretches_[stretch_].style;
            auto level = static_cast<std::uint8_t>(levels[at - begin]);
            auto* open = paragraph.runs.empty() ? nullptr : &paragraph.runs.back();
            auto own = ScriptOf(shaped_.characters[at]);
            // Spaces and punctuation have no script of their own and stay in the open run. In "a,
            // б" the comma and the space join the Latin run, and the Cyrillic letter begins a new
            // one.
            bool changesScript = own != HB_SCRIPT_COMMON && script != HB_SCRIPT_COMMON && own != script;
            if (own != HB_SCRIPT_COMMON) script = own;
            const auto& font = FontFor(at, end, style, open);
            if (open && open->font == &font && open->style == style && open->level == level && !changesScript) open->end = at + 1;
            else paragraph.runs.push_back({&font, style, level, at, at + 1, {}});
        }
        // Only now does each run have its final end.
        for (auto& run : paragraph.runs) ShapeRun(run);
    }

private:
    static hb_script_t ScriptOf(char32_t character)
    {
        auto script = hb_unicode_script(hb_unicode_funcs_get_default(), character);
        return script == HB_SCRIPT_INHERITED || script == HB_SCRIPT_UNKNOWN ? HB_SCRIPT_COMMON : script;
    }

    const Font& FontFor(std::uint32_t at, std::uint32_t end, const TextStyle& style, const ShapedRun* open) const
    {
        auto character = shaped_.characters[at];
        const auto& wanted = style.isBold ? boldFont_ : font_;
        // A mark or a joined part keeps the font of what comes before it, as HarfBuzz can merge
        // characters into one glyph only within a single font.
        if (open && BelongsToPrevious(character)) return *open->font;
        if (open && at > 0 && shaped_.characters[at - 1] == 0x200d) return *open->font;
        // The selector asks for the colored form of the character before it, so the font must be
        // chosen by looking one ahead: 0x2764 followed by 0xfe0f is a red heart.
        if (at + 1 < end && shaped_.characters[at + 1] == emojiForm) return Fonts::Installed().Emoji();
        return Fonts::Installed().For(character, wanted);
    }

    void ShapeRun(ShapedRun& run)
    {
        auto* buffer = buffer_.get();
        hb_buffer_clear_contents(buffer);
        // Passing the whole text with the run's range lets HarfBuzz see the neighbouring letters,
        // which matters for joined scripts, and makes the clusters indexes into the whole text.
        hb_buffer_add_utf32(buffer, reinterpret_cast<const std::uint32_t*>(shaped_.characters.data()),
                            static_cast<int>(shaped_.characters.size()), run.begin, static_cast<int>(run.end - run.begin));
        hb_buffer_guess_segment_properties(buffer);
        // The guess supplies script and language, but the direction has to follow the level.
        hb_buffer_set_direction(buffer, run.level % 2 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        hb_shape(run.font->Shaper(), buffer, nullptr, 0);

        unsigned count = 0;
        const auto* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const auto* positions = hb_buffer_get_glyph_positions(buffer, &count);
        // At size 40 with 1000 units, an advance of 600 becomes 24.
        float scale = run.style.size / run.font->UnitsPerSize();
        run.glyphs.reserve(count);
        for (unsigned i = 0; i < count; ++i) {
            const auto& place = positions[i];
            // After shaping, `codepoint` holds the glyph's index in the font. Glyphs come from
            // left to right even in a right-to-left run, where the clusters therefore descend.
            run.glyphs.push_back({infos[i].codepoint, infos[i].cluster, static_cast<float>(place.x_advance) * scale,
                                  static_cast<float>(place.x_offset) * scale, static_cast<float>(place.y_offset) * scale});
        }
    }

    ShapedText& shaped_;
    const std::vector<StyledText::Stretch>& stretches_;
    const Font& font_;
    const Font& boldFont_;
    std::size_t stretch_ = 0;
    std::unique_ptr<hb_buffer_t, BufferDeleter> buffer_{hb_buffer_create()};
};

}  // namespace

ShapedText Shape(StyledText text, const Font& font, const Font& boldFont)
{
    ShapedText shaped;
    shaped.characters = std::move(text.characters);
    // The shaper refers to `shaped` and to the stretches in `text`, so both must outlive it; only
    // the characters have been moved out.
    Shaper shaper(shaped, text.stretches, font, boldFont);
    std::uint32_t begin = 0;
    const auto size = static_cast<std::uint32_t>(shaped.characters.size());
    for (std::uint32_t at = 0; at < size; ++at) {
        auto character = shaped.characters[at];
        if (character != '\n' && character != '\r') continue;
        shaper.AddParagraph(begin, at);
        // "\r\n" counts as one break: "a\r\nb" gives the paragraphs 0 to 1 and 3 to 4, and the
        // break itself belongs to neither.
        if (character == '\r' && at + 1 < size && shaped.characters[at + 1] == '\n') ++at;
        begin = at + 1;
    }
    // Added even if empty, so an empty text has one paragraph and "a\n" has two.
    shaper.AddParagraph(begin, size);
    return shaped;
}

}  // namespace Engine
