// The server's time, which the player's own clock cannot change. It is requested once and advances locally from then on.
#pragma once
#include "engine/actions/signal.h"
#include "engine/time/clock.h"
#include "framework/core/service_class.h"

namespace Halvene {

struct ServerDateTime {
    static constexpr ServiceTypeKey TypeKey{"dateTimeServiceType", ""};

    virtual ~ServerDateTime() = default;
    virtual bool WasReceived() const = 0;
    virtual Engine::Ticks Received() const = 0;  // what the server sent; 0 before that
    virtual Engine::Ticks Current() const = 0;   // plus the time that has passed since
    virtual double SecondsSinceTimeReceived() const = 0;

    virtual Engine::Signal<>& ReceivedSuccessfully() = 0;
    virtual Engine::Signal<>& FailedToReceive() = 0;
    virtual Engine::Signal<const std::string&>& ParseError() = 0;  // the response was not a time; the text contains it

    // Ask again and return whether that succeeded. There is only one request at a time.
    virtual Engine::Task<bool> ResendDateTimeSetRequest() = 0;  // only if no time was received yet
    virtual Engine::Task<bool> RefreshDateTimeFromServer() = 0;
    virtual Engine::Task<bool> RequestDateTime(float retryInterval, std::int32_t attempts) = 0;  // negative attempts: until it succeeds
};

}  // namespace Halvene
