#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Halvene::Utility {

std::string CompressGZip(std::string_view bytes);
// Empty if the data is damaged, or larger than the limit when decompressed.
std::optional<std::string> DecompressGZip(std::string_view bytes, std::size_t limit);

}  // namespace Halvene::Utility
