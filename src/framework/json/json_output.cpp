/*
 * Escapes text for JSON strings. AddEscaped copies runs of plain bytes in one piece and stops only
 * at bytes marked in suspects; there it decodes a whole character, and AddCharacter decides
 * whether that is escaped or copied.
 */
#include "framework/json/json_output.h"

#include "engine/text/utf8.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

namespace Halvene::Serialization::Json {

namespace {
// Both ends belong to the range. They must stay below 0x10000, since an escape has four digits.
struct Range {
    char32_t first, last;
};
// Invisible characters, which some readers refuse or change.
constexpr Range escapedRanges[] = {{0x7f, 0x9f},     {0xad, 0xad},     {0x600, 0x604},   {0x70f, 0x70f},   {0x17b4, 0x17b5},
                                   {0x200c, 0x200f}, {0x2028, 0x202f}, {0x2060, 0x206f}, {0xfeff, 0xfeff}, {0xfff0, 0xffff}};

// The first bytes of everything that may have to be escaped.
constexpr auto suspects = [] {
    std::array<bool, 256> table{};
    for (unsigned byte = 0; byte < 0x20; ++byte) table[byte] = true;
    // A new range needs its first UTF-8 bytes here, or AddEscaped copies it unchanged. For
    // example, U+00AD is c2 ad, so c2 is marked.
    for (unsigned byte : {unsigned{'"'}, unsigned{'\\'}, 0x7fu, 0xc2u, 0xd8u, 0xdcu, 0xe1u, 0xe2u, 0xefu}) table[byte] = true;
    return table;
}();

void AddCharacter(JsonOutput& json, std::string_view bytes, char32_t character)
{
    constexpr std::string_view meanings = "\"\\\b\f\n\r\t", names = "\"\\bfnrt";
    // Without the limit the cast would cut U+2022 down to 0x22, the quote.
    auto found = character < 0x80 ? meanings.find(static_cast<char>(character)) : meanings.npos;
    auto isIn = [&](const Range& range) { return character >= range.first && character <= range.last; };
    if (found != meanings.npos) (json += '\\') += names[found];
    else if (character < 0x20 || std::ranges::any_of(escapedRanges, isIn))
        json += fmt::format("\\u{:04x}", static_cast<unsigned>(character));
    else json += bytes;
}
}  // namespace

void JsonOutput::AddEscaped(std::string_view text)
{
    while (!text.empty()) {
        auto suspect = std::ranges::find_if(text, [](char letter) { return suspects[static_cast<unsigned char>(letter)]; });
        auto plain = static_cast<std::size_t>(suspect - text.begin());
        *this += text.substr(0, plain);
        text.remove_prefix(plain);
        if (text.empty()) return;
        // The bytes that TakeCharacter removes from rest are those of the character.
        auto rest = text;
        auto character = Engine::TakeCharacter(rest);
        AddCharacter(*this, text.substr(0, text.size() - rest.size()), character);
        text = rest;
    }
}

}  // namespace Halvene::Serialization::Json
