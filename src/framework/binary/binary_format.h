// Each value begins with its tag. Lengths and counts are stored with 7 bits per byte, lowest first; so are integers, zigzag-encoded. A
// record consists of its class (empty: the declared one), the number of its fields, and the name and value of each.
#pragma once
#include <cstdint>
#include <string_view>

namespace Halvene::Serialization {

enum class Tag : std::uint8_t { None, False, True, Integer, Real, Text, List, Map, Record };

inline constexpr std::string_view signature = "\xB1\x01";
inline constexpr int deepestRecord = 100;

}  // namespace Halvene::Serialization
