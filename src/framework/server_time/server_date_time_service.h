/*
 * Declares the service that holds the last received server time and the state of the request for
 * it. The public queries only read the fields; Request writes them when an attempt succeeds.
 */
#pragma once
#include "framework/server_time/server_date_time.h"
#include "framework/server_time/server_date_time_config.h"

namespace Halvene {

struct IUpdateHostService;

class ServerDateTimeService final : public CoreService, public ServerDateTime {
public:
    using RequiredServices = ServiceTypes<IUpdateHostService>;

    bool WasReceived() const override { return wasReceived_; }
    Engine::Ticks Received() const override { return received_; }
    Engine::Ticks Current() const override;
    double SecondsSinceTimeReceived() const override;

    Engine::Signal<>& ReceivedSuccessfully() override { return receivedSuccessfully_; }
    Engine::Signal<>& FailedToReceive() override { return failedToReceive_; }
    Engine::Signal<const std::string&>& ParseError() override { return parseError_; }

    Engine::Task<bool> ResendDateTimeSetRequest() override;
    Engine::Task<bool> RefreshDateTimeFromServer() override;
    Engine::Task<bool> RequestDateTime(float retryInterval, std::int32_t attempts) override;

protected:
    void OnInitialize() override;
    void OnDeinitialize() override;

private:
    // Sends without checking for a pending request; the callers must do that.
    Engine::Task<bool> Request(float retryInterval, std::int32_t attempts);
    // Empty if the attempt failed; failures are logged here and not thrown.
    Engine::Task<std::optional<Engine::Ticks>> SendOnce();
    void OnApplicationPause(bool isPaused);

    // Null until OnInitialize.
    std::shared_ptr<ServerTime::ServerDateTimeConfigNode> settings_;
    Engine::Signal<> receivedSuccessfully_;
    Engine::Signal<> failedToReceive_;
    Engine::Signal<const std::string&> parseError_;
    Engine::Ticks received_ = 0;
    // Belongs to received_: both must be set together, or Current would be off by the difference.
    double receivedAt_ = 0;  // real seconds since the program's start
    // Stays true when a later refresh fails, since the earlier time still advances.
    bool wasReceived_ = false;
    bool isRequestPending_ = false;
};

}  // namespace Halvene
