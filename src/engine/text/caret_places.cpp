/*
 * Converts between caret places, which count characters from 0 to Last(), and horizontal positions
 * in the placed glyphs. X computes the position of a place, and Nearest inverts it by trying the
 * places that After yields. Before and After skip those that IsWithinLetter rules out.
 */
#include "engine/text/caret_places.h"

#include "engine/text/fonts.h"

#include <algorithm>
#include <cmath>
#include <hb.h>

namespace Engine {

namespace {
bool IsAccent(char32_t character)
{
    auto category = hb_unicode_general_category(hb_unicode_funcs_get_default(), character);
    return category == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK || category == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK;
}
}  // namespace

std::size_t CaretPlaces::Before(std::size_t place) const
{
    // Stays at 0 at the start. The loop ends there at the latest, since 0 is never within a
    // letter.
    place -= place > 0;
    while (IsWithinLetter(place)) --place;
    return place;
}

std::size_t CaretPlaces::After(std::size_t place) const
{
    place += place < Last();
    while (IsWithinLetter(place)) ++place;
    return place;
}

std::size_t CaretPlaces::Nearest(float x) const
{
    auto distance = [&](std::size_t place) { return std::abs(X(place).value_or(0) - x); };
    std::size_t nearest = 0;
    for (std::size_t place = 0; place < Last();) {
        place = After(place);
        // On a tie the later place wins.
        if (distance(place) <= distance(nearest)) nearest = place;
    }
    return nearest;
}

bool CaretPlaces::IsWithinLetter(std::size_t place) const
{
    if (place == 0 || place >= Last()) return false;
    if (IsAccent(characters_[place])) return true;
    const PlacedGlyph* last = nullptr;  // in reading order, up to that place
    for (auto& glyph : placed_.glyphs)
        if (glyph.character <= place && (!last || glyph.character > last->character)) last = &glyph;
    // The glyph began at an earlier character and none has begun since, so the place is inside it.
    // This counts only for emoji; in a ligature of another font the caret may stop between
    // characters.
    return last && last->character < place && last->font == &Fonts::Installed().Emoji();
}

std::optional<float> CaretPlaces::X(std::size_t place) const
{
    const PlacedGlyph *first = nullptr, *before = nullptr;  // in reading order; `before` is the last one before the caret
    auto end = Last();                                      // where the characters of `before` end: the ligature "ffi" has three
    for (auto& glyph : placed_.glyphs) {
        if (glyph.character >= place) end = std::min<std::size_t>(end, glyph.character);
        if (glyph.advance <= 0) continue;  // an accent
        if (!first || glyph.character < first->character) first = &glyph;
        bool isLater = !before || glyph.character > before->character || (glyph.character == before->character && !glyph.isRightToLeft);
        if (glyph.character < place && isLater) before = &glyph;
    }
    if (!first) return std::nullopt;
    // Before all glyphs, the caret stands at the edge where reading starts: the right one for
    // right-to-left text.
    if (!before) return first->pen.x + (first->isRightToLeft ? first->advance : 0);
    // Divides a glyph evenly among its characters. If "ffi" starts at character 4, ends at 7 and
    // is 30 wide, place 5 has a share of 1/3: 10 from the left edge, or 20 in right-to-left text.
    float share = static_cast<float>(place - before->character) / static_cast<float>(end - before->character);
    return before->pen.x + before->advance * (before->isRightToLeft ? 1 - share : share);
}

}  // namespace Engine
