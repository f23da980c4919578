#pragma once
#include "framework/configuration/config_node.h"

namespace Tarnwick::Backend {

// How the game finds out whether it has a connection.
struct ConnectionConfigNode final : Halvene::Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "connection";
    std::string_view Key() const override { return ConfigKey; }

    std::string probeAddress;  // of a web page that can be reached whenever the backend can; empty: the backend is on this device
    float secondsBetweenProbes = 1;
    FIELDS(ConnectionConfigNode, probeAddress, secondsBetweenProbes)
};

}  // namespace Tarnwick::Backend
