/*
 * Writes time spans as lists of units and changes the case of identifiers and words. Both duration
 * functions share Join, which splits the span from days down to seconds and leaves the wording of
 * each part to a callback. The case functions differ in reach: ToSnakeCase changes ASCII letters
 * only, while FirstCharToUpper works on decoded Unicode characters.
 */
#include "toolkit/text/strings.h"

#include "engine/text/utf8.h"

#include <fmt/format.h>

#include <array>
#include <clocale>
#include <cwctype>

namespace Tarnwick::inline Utilities {

namespace {
struct Unit {
    std::string_view name, letter;
    Engine::Ticks length;
    int count;  // how many make the next larger unit
};
// Largest unit first, which is the order of the output. ToReadableStringShort lists its flags in
// the same order, so the two must change together.
constexpr std::array units = {Unit{"day", "d", Engine::ticksPerDay, 0}, Unit{"hour", "h", Engine::ticksPerHour, 24},
                              Unit{"minute", "m", 60 * Engine::ticksPerSecond, 60}, Unit{"second", "s", Engine::ticksPerSecond, 60}};

// Joins describe(index, amount) for every unit that the span contains.
template <class Describe> std::string Join(Engine::Ticks span, Describe describe)
{
    std::string text;
    for (std::size_t i = 0; i < units.size(); ++i) {
        auto amount = span / units[i].length;
        // Leaves what the larger unit does not cover: 26 hours give 1 day and 26 % 24 = 2 hours.
        // Days have the count 0, which skips the remainder, so they grow without limit.
        if (units[i].count) amount %= units[i].count;
        auto part = amount == 0 ? std::string() : describe(i, amount);
        // A part is empty if its amount is zero or the callback hides it; neither may leave a
        // separator behind.
        if (!text.empty() && !part.empty()) text += ", ";
        text += part;
    }
    return text;
}
// Plain ASCII ranges, independent of the locale. Bytes of multibyte UTF-8 characters match neither
// range and pass through unchanged.
bool IsUpper(char c) { return c >= 'A' && c <= 'Z'; }
bool IsDigit(char c) { return c >= '0' && c <= '9'; }
char ToLower(char c) { return IsUpper(c) ? static_cast<char>(c + 'a' - 'A') : c; }
}  // namespace

std::string ToReadableString(Engine::Ticks span)
{
    auto text = Join(span, [](std::size_t unit, Engine::Ticks amount) {
        return fmt::format("{} {}{}", amount, units[unit].name, amount == 1 ? "" : "s");
    });
    // Reached when no unit has an amount, as with a span shorter than a second.
    return text.empty() ? "0 seconds" : text;
}

std::string ToReadableStringShort(Engine::Ticks span, bool showDays, bool showHours, bool showMinutes, bool showSeconds)
{
    std::array isShown = {showDays, showHours, showMinutes, showSeconds};
    auto text = Join(span, [&](std::size_t unit, Engine::Ticks amount) {
        // A hidden unit is dropped, not carried into smaller ones: 26 hours without days show as
        // "2h".
        return isShown[unit] ? fmt::format("{}{}", amount, units[unit].letter) : std::string();
    });
    return text.empty() ? "0s" : text;
}

std::string ToSnakeCase(std::string_view text)
{
    if (text.size() < 2) return std::string(text);
    std::string snake(1, ToLower(text[0]));
    for (std::size_t i = 1; i < text.size(); ++i) {
        char c = text[i];
        if (c == '_') continue;
        // Only the first digit of a run gets an underscore: "Level12" becomes "level_12".
        if (IsUpper(c) || (IsDigit(c) && !IsDigit(text[i - 1]))) snake += '_';
        snake += ToLower(c);
    }
    return snake;
}

std::string FirstCharToUpper(std::string_view text)
{
    // Created once and kept for later calls. With its own locale the result does not depend on the
    // one the process has set.
    static const locale_t unicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    // Decoded first, so that a letter of several bytes is changed as a whole.
    auto characters = Engine::DecodeUtf8(text);
    if (!characters.empty()) characters[0] = static_cast<char32_t>(towupper_l(static_cast<wint_t>(characters[0]), unicode));
    return Engine::EncodeUtf8(characters);
}

}  // namespace Tarnwick::inline Utilities
