#pragma once
#include <string>

namespace Halvene::Metadata {

// The language and the region that the device is set to, as two-letter codes. Empty when it names none.
struct SystemLocaleProvider {
    static std::string Language();  // "de"
    static std::string Region();    // "AT"
};

}  // namespace Halvene::Metadata
