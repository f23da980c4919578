#pragma once
#include <string_view>

namespace Halvene::Web {

// Whether the game may send data to this address: only over HTTPS, or to this device itself. Any other address counts as not set.
bool IsSafeAddress(std::string_view address);

}  // namespace Halvene::Web
