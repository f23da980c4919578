#pragma once
#include <string_view>

namespace Halvene::Web {

// Whether the game may send to this address: encrypted, or to this device itself. Anything else counts as not set.
bool IsSafeAddress(std::string_view address);

}  // namespace Halvene::Web
