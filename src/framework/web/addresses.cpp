/*
 * Accepts addresses that begin with https, and plain http ones only if the host is exactly this
 * device's loopback number or name.
 */
#include "framework/web/addresses.h"

namespace Halvene::Web {

bool IsSafeAddress(std::string_view address)
{
    constexpr std::string_view plain = "http://";
    if (address.starts_with("https://")) return true;
    if (!address.starts_with(plain)) return false;
    auto host = address.substr(plain.size());
    host = host.substr(0, host.find_first_of("/?#"));
    auto port = host.find(':');
    // Only digits may follow the first colon: "localhost:8080" passes, "localhost:80@other" does
    // not.
    bool isPort = port == host.npos || host.find_first_not_of("0123456789", port + 1) == host.npos;
    host = host.substr(0, port);
    return isPort && (host == "127.0.0.1" || host == "localhost");
}

}  // namespace Halvene::Web
