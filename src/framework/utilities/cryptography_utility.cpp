#include "framework/utilities/cryptography_utility.h"

#include <fmt/format.h>

#include <array>
#include <bit>
#include <cmath>
#include <cstdint>
#include <cstring>

namespace Halvene::Utility::CryptographyUtility {

namespace {
static_assert(std::endian::native == std::endian::little);

using State = std::array<std::uint32_t, 4>;
constexpr std::size_t blockSize = 64;

const std::array<std::uint32_t, 64>& Constants()
{
    static const auto constants = [] {
        std::array<std::uint32_t, 64> values;
        for (std::size_t i = 0; i < 64; ++i)
            values[i] = static_cast<std::uint32_t>(std::floor(std::abs(std::sin(static_cast<double>(i + 1))) * 4294967296.0));
        return values;
    }();
    return constants;
}

void AddBlock(State& state, const char* block)
{
    constexpr int shifts[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
    std::array<std::uint32_t, 16> words;
    std::memcpy(words.data(), block, blockSize);
    auto [a, b, c, d] = state;
    for (std::size_t i = 0; i < 64; ++i) {
        std::uint32_t mixed;
        std::size_t word;
        switch (i / 16) {
        case 0:
            mixed = (b & c) | (~b & d), word = i;
            break;
        case 1:
            mixed = (d & b) | (~d & c), word = (5 * i + 1) % 16;
            break;
        case 2:
            mixed = b ^ c ^ d, word = (3 * i + 5) % 16;
            break;
        default:
            mixed = c ^ (b | ~d), word = (7 * i) % 16;
            break;
        }
        auto next = b + std::rotl(a + mixed + Constants()[i] + words[word], shifts[i / 16][i % 4]);
        a = d, d = c, c = b, b = next;
    }
    state = {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}
}  // namespace

std::string MD5(std::string_view data)
{
    State state = {0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    std::uint64_t bits = data.size() * 8;
    for (; data.size() >= blockSize; data.remove_prefix(blockSize)) AddBlock(state, data.data());

    std::string last(data);
    last += '\x80';
    last.resize(last.size() + 8 <= blockSize ? blockSize : 2 * blockSize);
    std::memcpy(last.data() + last.size() - sizeof bits, &bits, sizeof bits);
    for (std::size_t at = 0; at < last.size(); at += blockSize) AddBlock(state, last.data() + at);

    std::string text;
    for (auto byte : std::bit_cast<std::array<unsigned char, 16>>(state)) text += fmt::format("{:02x}", byte);
    return text;
}

}  // namespace Halvene::Utility::CryptographyUtility
