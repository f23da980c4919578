#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility {

// A random identifier, which is created on first use and then stored on the device under that key.
std::string KeptIdentifier(std::string_view key);

}  // namespace Halvene::Utility
