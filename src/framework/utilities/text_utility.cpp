/*
 * Changes the letter case of UTF-8 texts and tells whether they contain characters written from
 * right to left. Texts are decoded to whole code points first, since a letter can take several
 * bytes, and encoded again afterwards. The case functions share one class that knows the rules of
 * the culture, while the direction is looked up in a sorted table of ranges.
 */
#include "framework/utilities/text_utility.h"

#include "engine/text/utf8.h"

#include <algorithm>
#include <locale.h>
#include <wctype.h>

namespace Halvene::Utility::TextUtility {

namespace {

class Letters {
public:
    explicit Letters(std::string_view culture) : hasDottedI_(IsLanguage(culture, "tr") || IsLanguage(culture, "az")) {}

    char32_t Upper(char32_t letter) const
    {
        // Turkish and Azerbaijani pair i with İ and ı with I, which the general mapping of the C
        // library does not do.
        if (hasDottedI_ && letter == U'i') return U'İ';
        return static_cast<char32_t>(towupper_l(static_cast<wint_t>(letter), AllLetters()));
    }
    char32_t Lower(char32_t letter) const
    {
        if (hasDottedI_ && letter == U'I') return U'ı';
        // Applies to every culture, so that İ becomes a plain i without relying on the locale's
        // table.
        if (letter == U'İ') return U'i';
        return static_cast<char32_t>(towlower_l(static_cast<wint_t>(letter), AllLetters()));
    }
    static bool IsLetter(char32_t letter) { return iswalpha_l(static_cast<wint_t>(letter), AllLetters()); }
    // The no-break space is tested separately, because iswspace leaves it out in common C
    // libraries.
    static bool IsSpace(char32_t letter) { return letter == 0xa0 || iswspace_l(static_cast<wint_t>(letter), AllLetters()); }

private:
    static bool IsLanguage(std::string_view culture, std::string_view language)
    {
        // The code must end after two letters or go on with a separator: "tr" and "tr-TR" match,
        // "trv" does not. The size test comes first, so culture[2] is read only if it exists.
        return culture.starts_with(language) && (culture.size() == 2 || culture[2] == '-' || culture[2] == '_');
    }
    static locale_t AllLetters()
    {
        // Created once, on first use, and kept. Passing it explicitly makes the results
        // independent of the locale that the process has set.
        static const locale_t locale = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
        return locale;
    }
    bool hasDottedI_;
};

// Replaces each code point by exactly one other, so a letter whose capital form is two letters,
// such as ß, is not expanded.
template <class Change> std::string Changed(std::string_view text, Change change)
{
    auto letters = Engine::DecodeUtf8(text);
    std::ranges::transform(letters, letters.begin(), change);
    return Engine::EncodeUtf8(letters);
}

struct Range {
    char32_t first, last;
};
// Must stay sorted and free of overlaps, because IsRightToLeft searches it by bisection.
constexpr Range rightToLeft[] = {
    {0x05BE, 0x05BE},   {0x05C0, 0x05C0},   {0x05C3, 0x05C3},   {0x05C6, 0x05C6},   {0x05D0, 0x05EA},   {0x05F0, 0x05F4},
    {0x0608, 0x0608},   {0x060B, 0x060B},   {0x060D, 0x060D},   {0x061B, 0x061B},   {0x061E, 0x064A},   {0x066D, 0x066F},
    {0x0671, 0x06D5},   {0x06E5, 0x06E6},   {0x06EE, 0x06EF},   {0x06FA, 0x070D},   {0x0710, 0x0710},   {0x0712, 0x072F},
    {0x074D, 0x07A5},   {0x07B1, 0x07B1},   {0x07C0, 0x07EA},   {0x07F4, 0x07F5},   {0x07FA, 0x07FA},   {0x0800, 0x0815},
    {0x081A, 0x081A},   {0x0824, 0x0824},   {0x0828, 0x0828},   {0x0830, 0x083E},   {0x0840, 0x0858},   {0x085E, 0x085E},
    {0x200F, 0x200F},   {0xFB1D, 0xFB1D},   {0xFB1F, 0xFB28},   {0xFB2A, 0xFB36},   {0xFB38, 0xFB3C},   {0xFB3E, 0xFB3E},
    {0xFB40, 0xFB41},   {0xFB43, 0xFB44},   {0xFB46, 0xFBC1},   {0xFBD3, 0xFD3D},   {0xFD50, 0xFD8F},   {0xFD92, 0xFDC7},
    {0xFDF0, 0xFDFC},   {0xFE70, 0xFE74},   {0xFE76, 0xFEFC},   {0x10800, 0x10805}, {0x10808, 0x10808}, {0x1080A, 0x10835},
    {0x10837, 0x10838}, {0x1083C, 0x1083C}, {0x1083F, 0x10855}, {0x10857, 0x1085F}, {0x10900, 0x1091B}, {0x10920, 0x10939},
    {0x1093F, 0x1093F}, {0x10A00, 0x10A00}, {0x10A10, 0x10A13}, {0x10A15, 0x10A17}, {0x10A19, 0x10A33}, {0x10A40, 0x10A47},
    {0x10A50, 0x10A58}, {0x10A60, 0x10A7F}, {0x10B00, 0x10B35}, {0x10B40, 0x10B55}, {0x10B58, 0x10B72}, {0x10B78, 0x10B7F}};

bool IsRightToLeft(char32_t letter)
{
    // Finds the first range that does not end before the letter; the letter may still lie in the
    // gap ahead of it. 0x05BF leads to the range of 0x05C0, which begins later, so the answer is
    // false.
    auto range = std::ranges::lower_bound(rightToLeft, letter, {}, &Range::last);
    return range != std::end(rightToLeft) && letter >= range->first;
}
}  // namespace

std::string ToSentenceCase(std::string_view text, char delimiter, std::string_view culture)
{
    const Letters letters(culture);
    // With '.' as the delimiter, " hELLO . wORLD " becomes "Hello. World": spaces before a
    // delimiter are cleared, and those at the end are never added.
    std::u32string changed, waiting;  // spaces are held back until a sentence follows
    bool isInside = false;
    for (auto letter : Engine::DecodeUtf8(text)) {
        // The delimiter is a single byte; the cast keeps a negative char from turning into a huge
        // code point.
        if (letter == static_cast<unsigned char>(delimiter)) {
            waiting.clear();
            changed += letter;
            isInside = false;
        } else if (Letters::IsSpace(letter)) waiting += letter;
        else {
            // While nothing has been written yet, the held spaces are the leading ones and are
            // dropped.
            if (!changed.empty()) changed += waiting;
            waiting.clear();
            changed += isInside ? letters.Lower(letter) : letters.Upper(letter);
            isInside = true;
        }
    }
    return Engine::EncodeUtf8(changed);
}

std::string ToTitleCase(std::string_view text, std::string_view culture)
{
    const Letters letters(culture);
    bool isInside = false;
    return Changed(text, [&](char32_t letter) {
        bool isFirst = !isInside && Letters::IsLetter(letter);
        // An apostrophe continues a word but cannot start one, so "don't" becomes "Don't" and not
        // "Don'T". Other characters end the word: "3d" becomes "3D".
        isInside = Letters::IsLetter(letter) || (isInside && (letter == U'\'' || letter == U'’'));
        return isFirst ? letters.Upper(letter) : letters.Lower(letter);
    });
}

std::string ToCase(std::string_view text, TextCaseFormat format, std::string_view culture)
{
    const Letters letters(culture);
    switch (format) {
    case TextCaseFormat::UpperCase:
        return Changed(text, [&](char32_t letter) { return letters.Upper(letter); });
    case TextCaseFormat::LowerCase:
        return Changed(text, [&](char32_t letter) { return letters.Lower(letter); });
    case TextCaseFormat::SentenceCase:
        return ToSentenceCase(text, '.', culture);
    case TextCaseFormat::TitleCase:
        return ToTitleCase(text, culture);
    // Raw, like a number outside the enumeration, leaves the text as it is.
    default:
        return std::string(text);
    }
}

bool IsAnyCharacterRightToLeft(std::string_view text) { return std::ranges::any_of(Engine::DecodeUtf8(text), IsRightToLeft); }

bool IsCharacterRAndAlCat(std::string_view text, std::size_t position)
{
    // Also ensures that there is a character left to decode.
    if (position >= text.size()) return false;
    text.remove_prefix(position);
    return IsRightToLeft(Engine::TakeCharacter(text));
}

}  // namespace Halvene::Utility::TextUtility
