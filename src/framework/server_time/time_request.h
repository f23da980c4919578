// Ways to get the time.
#pragma once
#include "engine/flows/task.h"
#include "engine/time/clock.h"
#include "framework/server_time/server_date_time_config.h"

#include <stdexcept>

namespace Halvene::ServerTime {

struct TimeFormatError : std::runtime_error {  // the response is not a time
    using runtime_error::runtime_error;
};

struct ITimeRequest {
    virtual ~ITimeRequest() = default;
    virtual Engine::Task<std::optional<Engine::Ticks>> Send(const ServerDateTimeConfigNode& settings) = 0;  // empty if it failed
};

// Requests the configured address, which returns a date and time as text.
struct EngineWebRequestTimeRequest final : ITimeRequest, Engine::TaskOwner {
    Engine::Task<std::optional<Engine::Ticks>> Send(const ServerDateTimeConfigNode& settings) override;
};

// Uses the machine's own clock, for playing without a server.
struct MachineTimeRequest final : ITimeRequest {
    Engine::Task<std::optional<Engine::Ticks>> Send(const ServerDateTimeConfigNode& settings) override;
};

}  // namespace Halvene::ServerTime
