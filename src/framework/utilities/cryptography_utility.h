#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility::CryptographyUtility {

// Returns 32 lower-case hexadecimal digits. They show whether data has changed, but never prove where it comes from.
std::string MD5(std::string_view data);

}  // namespace Halvene::Utility::CryptographyUtility
