#include "framework/utilities/base64.h"

#include <algorithm>
#include <array>
#include <cstdint>

namespace Halvene::Utility {

namespace {
constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::uint8_t noLetter = 64;
constexpr auto values = [] {
    std::array<std::uint8_t, 256> table{};
    table.fill(noLetter);
    for (std::size_t i = 0; i < letters.size(); ++i) table[static_cast<unsigned char>(letters[i])] = static_cast<std::uint8_t>(i);
    return table;
}();
}  // namespace

std::string EncodeBase64(std::string_view bytes)
{
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (std::size_t at = 0; at < bytes.size(); at += 3) {
        auto count = std::min<std::size_t>(3, bytes.size() - at);
        std::uint32_t group = 0;
        for (std::size_t i = 0; i < 3; ++i) group = group << 8 | (i < count ? static_cast<unsigned char>(bytes[at + i]) : 0u);
        for (std::size_t i = 0; i < 4; ++i) text += i <= count ? letters[group >> (18 - 6 * i) & 63] : '=';
    }
    return text;
}

std::optional<std::string> DecodeBase64(std::string_view text)
{
    if (text.size() % 4) return std::nullopt;
    auto padding = text.ends_with("==") ? 2u : text.ends_with('=') ? 1u : 0u;
    text.remove_suffix(padding);
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3 + 2);
    std::uint32_t group = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        auto value = values[static_cast<unsigned char>(text[i])];
        if (value == noLetter) return std::nullopt;
        group = group << 6 | value;
        if (i % 4) bytes += static_cast<char>(group >> (6 - 2 * (i % 4)));
    }
    return bytes;
}

}  // namespace Halvene::Utility
