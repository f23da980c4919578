#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility::CryptographyUtility {

// 32 lower-case hexadecimal digits. It tells whether something has changed, never who it comes from.
std::string MD5(std::string_view data);

}  // namespace Halvene::Utility::CryptographyUtility
