/*
 * Fetches the server's time and extrapolates it with the local real-time counter. Start, manual
 * calls and the return from the background all end in Request, which repeats SendOnce until it
 * yields a time or the attempts run out. A success stores the time together with the counter's
 * reading, from which Current computes the present time.
 */
#include "framework/server_time/server_date_time_service.h"

#include "engine/description/classes.h"
#include "engine/flows/waits.h"
#include "framework/core/core.h"
#include "framework/log/log.h"
#include "framework/server_time/time_request.h"
#include "framework/update_host/update_host_service.h"

namespace Halvene {

using Engine::Task;
using Engine::Ticks;

void ServerDateTimeService::OnInitialize()
{
    // Must come first: the requests below and the manual ones read their intervals and limits from
    // it.
    settings_ =
        Core::Config().GetDeserializedPropertyTree<ServerTime::ServerDateTimeConfigNode>(ServerTime::ServerDateTimeConfigNode::ConfigKey);
    if (settings_->updateOnBackFromBackground)
        Core::UpdateHost()->ApplicationPause().Join(Engine::Action<void(bool)>(this, &ServerDateTimeService::OnApplicationPause));
    Request(settings_->startupRetryInterval, settings_->startupRetryAttempts).Forget();
}

void ServerDateTimeService::OnDeinitialize()
{
    EndTasks();
    // A request that is cut off midway doesn't reach its own reset of this flag, which would block
    // requests after a restart.
    isRequestPending_ = false;
    Core::UpdateHost()->ApplicationPause().Leave(Engine::Action<void(bool)>(this, &ServerDateTimeService::OnApplicationPause));
}

Ticks ServerDateTimeService::Current() const
{
    // Before the first success both parts are 0, so the result is 0.
    return received_ + static_cast<Ticks>(SecondsSinceTimeReceived() * static_cast<double>(Engine::ticksPerSecond));
}

double ServerDateTimeService::SecondsSinceTimeReceived() const
{
    return wasReceived_ ? Engine::Clock::Current().RealSeconds() - receivedAt_ : 0;
}

Task<bool> ServerDateTimeService::ResendDateTimeSetRequest()
{
    if (!wasReceived_) return RefreshDateTimeFromServer();
    Log::Warning("[Server DateTime] The time was already received. Use `RefreshDateTimeFromServer` to force refresh");
    return Engine::CompletedTask(false);
}

Task<bool> ServerDateTimeService::RefreshDateTimeFromServer()
{
    return RequestDateTime(settings_->manualRetryInterval, settings_->manualRequestRetryAttempts);
}

Task<bool> ServerDateTimeService::RequestDateTime(float retryInterval, std::int32_t attempts)
{
    // Request doesn't check the flag itself, so calls from outside have to pass through here.
    if (!isRequestPending_) return Request(retryInterval, attempts);
    Log::Warning("[Server DateTime] Another request is already pending");
    return Engine::CompletedTask(false);
}

Task<bool> ServerDateTimeService::Request(float retryInterval, std::int32_t attempts)
{
    isRequestPending_ = true;
    auto time = co_await SendOnce();
    // With 2 attempts, the first failure lowers the count to 1, and the loop ends after the second
    // send. 0 still sends once, and a negative count is never lowered.
    while (!time && attempts != 0 && attempts != 1) {
        if (attempts > 0) --attempts;
        co_await Engine::Delay(retryInterval);
        time = co_await SendOnce();
    }
    // Cleared before the signals are raised, so a handler can start another request. After a
    // failure, an earlier time stays in use.
    isRequestPending_ = false;
    if (time) {
        received_ = *time;
        receivedAt_ = Engine::Clock::Current().RealSeconds();
        wasReceived_ = true;
    } else Log::Info("Server Date Time request failed");
    (time ? receivedSuccessfully_ : failedToReceive_).Raise();
    co_return time.has_value();
}

Task<std::optional<Ticks>> ServerDateTimeService::SendOnce()
{
    // Each attempt creates its own request object, which this coroutine keeps alive while it
    // waits. An unknown class name counts as a failed attempt.
    auto request = Engine::Classes::Known().Create<ServerTime::ITimeRequest>(settings_->requestProcessor);
    if (!request) Log::ErrorFormat("Could not create request of type {0}", settings_->requestProcessor);
    try {
        if (request) co_return co_await request->Send(*settings_);
    } catch (const ServerTime::TimeFormatError& error) {
        Log::Warning(error.what());
        parseError_.Raise(error.what());
    } catch (const std::exception& error) {
        Log::ErrorFormat("ServerDateTime request failed: {0}", error.what());
    }
    co_return std::nullopt;
}

void ServerDateTimeService::OnApplicationPause(bool isPaused)
{
    if (!isPaused && !isRequestPending_) RefreshDateTimeFromServer().Forget();
}

}  // namespace Halvene
