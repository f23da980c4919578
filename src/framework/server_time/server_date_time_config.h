#pragma once
#include "framework/configuration/config_node.h"

namespace Halvene::ServerTime {

struct ServerDateTimeConfigNode final : Config::ConfigNode {
    static constexpr std::string_view ConfigKey = "core_time";
    std::string_view Key() const override { return ConfigKey; }

    std::string requestURL;
    std::string requestProcessor = "Halvene.ServerTime.EngineWebRequestTimeRequest";  // the class that sends the request
    // Seconds between attempts, and the number of attempts; negative: unlimited.
    float startupRetryInterval = 5;
    std::int32_t startupRetryAttempts = -1;
    float manualRetryInterval = 0.25f;
    std::int32_t manualRequestRetryAttempts = 2;
    std::int32_t timeout = 5;  // seconds
    bool updateOnBackFromBackground = false;
    FIELDS(ServerDateTimeConfigNode, requestURL, requestProcessor, startupRetryInterval, startupRetryAttempts, manualRetryInterval,
           manualRequestRetryAttempts, timeout, updateOnBackFromBackground)
};

}  // namespace Halvene::ServerTime
