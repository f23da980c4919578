// Each value begins with its tag. Lengths, counts and whole numbers take 7 bits a byte, the lowest first; numbers below 0 are folded
// in between those above. A record is its class (empty: the declared one), the count of its fields and each one's name and value.
#pragma once
#include <cstdint>
#include <string_view>

namespace Halvene::Serialization {

enum class Tag : std::uint8_t { None, False, True, Integer, Real, Text, List, Map, Record };

inline constexpr std::string_view signature = "\xB1\x01";
inline constexpr int deepestRecord = 100;

}  // namespace Halvene::Serialization
