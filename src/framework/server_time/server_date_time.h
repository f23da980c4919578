// The time that the server tells, which the player's own clock cannot change. It is asked once, and goes on by itself from then on.
#pragma once
#include "engine/actions/signal.h"
#include "engine/time/clock.h"
#include "framework/core/service_class.h"

namespace Halvene {

struct ServerDateTime {
    static constexpr ServiceTypeKey TypeKey{"dateTimeServiceType", ""};

    virtual ~ServerDateTime() = default;
    virtual bool WasReceived() const = 0;
    virtual Engine::Ticks Received() const = 0;  // what the server said; 0 before it answered
    virtual Engine::Ticks Current() const = 0;   // with the time that has passed since
    virtual double SecondsSinceTimeReceived() const = 0;

    virtual Engine::Signal<>& ReceivedSuccessfully() = 0;
    virtual Engine::Signal<>& FailedToReceive() = 0;
    virtual Engine::Signal<const std::string&>& ParseError() = 0;  // the server's answer was no time: what it was

    // Ask again, and answer whether that succeeded. There is only one request at a time.
    virtual Engine::Task<bool> ResendDateTimeSetRequest() = 0;  // only while there is no answer yet
    virtual Engine::Task<bool> RefreshDateTimeFromServer() = 0;
    virtual Engine::Task<bool> RequestDateTime(float retryInterval, std::int32_t attempts) = 0;  // below 0: until there is an answer
};

}  // namespace Halvene
