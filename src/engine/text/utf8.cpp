#include "engine/text/utf8.h"

#include <bit>

namespace Engine {

namespace {
constexpr char32_t replacement = 0xfffd;
}

char32_t TakeCharacter(std::string_view& text)
{
    auto lead = static_cast<unsigned char>(text.front());
    text.remove_prefix(1);
    if (lead < 0x80) return lead;
    int followers = std::countl_one(lead) - 1;
    if (followers < 1 || followers > 3) return replacement;
    char32_t character = lead & (0x3fu >> followers);
    for (int i = 0; i < followers; ++i) {
        if (text.empty() || (text.front() & 0xc0) != 0x80) return replacement;
        character = character << 6 | (text.front() & 0x3fu);
        text.remove_prefix(1);
    }
    constexpr char32_t smallest[] = {0, 0x80, 0x800, 0x10000};
    bool isValid = character >= smallest[followers] && character <= 0x10ffff && (character < 0xd800 || character > 0xdfff);
    return isValid ? character : replacement;
}

void AppendUtf8(std::string& text, char32_t c)
{
    auto follower = [&](int shift) { text += static_cast<char>(0x80 | (c >> shift & 0x3f)); };
    if (c < 0x80) text += static_cast<char>(c);
    else if (c < 0x800) text += static_cast<char>(0xc0 | c >> 6), follower(0);
    else if (c < 0x10000) text += static_cast<char>(0xe0 | c >> 12), follower(6), follower(0);
    else text += static_cast<char>(0xf0 | c >> 18), follower(12), follower(6), follower(0);
}

std::u32string DecodeUtf8(std::string_view text)
{
    std::u32string characters;
    characters.reserve(text.size());
    while (!text.empty()) characters += TakeCharacter(text);
    return characters;
}

std::string EncodeUtf8(std::u32string_view characters)
{
    std::string text;
    text.reserve(characters.size());
    for (auto character : characters) AppendUtf8(text, character);
    return text;
}

}  // namespace Engine
