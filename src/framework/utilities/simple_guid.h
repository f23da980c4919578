// Short identifiers of digits and letters. Each has a successor, in the order 0 … 9, A … Z, a … z.
#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility::SimpleGuid {

std::string NewGuid(std::size_t length);  // random
std::string FirstGuid(std::size_t length);
// The last one of a length is followed by a longer one; throws std::length_error if that exceeds the limit. 0: no limit.
std::string NextGuid(std::string_view previous, std::size_t maxLength = 0);
std::string NextGuidOfLength(std::string_view previous, std::size_t length);  // the first one if the previous one is shorter

}  // namespace Halvene::Utility::SimpleGuid
