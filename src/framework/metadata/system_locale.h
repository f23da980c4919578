#pragma once
#include <string>

namespace Halvene::Metadata {

// The device's language and region as two-letter codes; empty if they are not set.
struct SystemLocaleProvider {
    static std::string Language();  // "de"
    static std::string Region();    // "AT"
};

}  // namespace Halvene::Metadata
