#pragma once
#include <string>
#include <string_view>

namespace Halvene::Utility {

// A random identifier that this device makes when it is first asked for, and then keeps under that key.
std::string KeptIdentifier(std::string_view key);

}  // namespace Halvene::Utility
