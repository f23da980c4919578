// Short identifiers of digits and letters, in an order in which each has a next one: 0 … 9, A … Z, a … z.
#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility::SimpleGuid {

std::string NewGuid(std::size_t length);  // random
std::string FirstGuid(std::size_t length);
// After the last one of its length comes a longer one; std::length_error when it would exceed the limit. 0: no limit.
std::string NextGuid(std::string_view previous, std::size_t maxLength = 0);
std::string NextGuidOfLength(std::string_view previous, std::size_t length);  // the first one when the previous is shorter

}  // namespace Halvene::Utility::SimpleGuid
