/*
 * Gets the time either from a web address or from the machine's clock. Failures take two forms: an
 * unsuccessful response gives an empty result, while a response that isn't a date and time throws
 * TimeFormatError, so the caller can tell them apart.
 */
#include "framework/server_time/time_request.h"

#include "engine/flows/completion.h"
#include "engine/time/date_time.h"
#include "framework/log/log.h"
#include "framework/web/addresses.h"
#include "framework/web/web_request.h"

#include <fmt/format.h>

namespace Halvene::ServerTime {

namespace {
// Without encryption, others could change the response and so decide when a day begins.
std::string SecureAddress(const std::string& address)
{
    if (Web::IsSafeAddress(address)) return address;
    auto sign = address.find("://");
    if (sign == address.npos) return "https://" + address;
    Log::Warning("Service Date Time does not support http");
    // Whatever scheme stands before the sign is replaced: for "http" the sign is at 4, and the
    // rest from there on is kept.
    return "https" + address.substr(sign);
}
}  // namespace

Engine::Task<std::optional<Engine::Ticks>> EngineWebRequestTimeRequest::Send(const ServerDateTimeConfigNode& settings)
{
    Web::WebRequest request(SecureAddress(settings.requestURL));
    request.timeLimit = settings.timeout;
    auto response = co_await request.Send();
    if (!response.success) {
        Log::WarningFormat("ServerDateTime request result. Response code: {0} Error message: {1}", response.code, response.message);
        co_return std::nullopt;
    }
    auto time = Engine::ParseDateTime(response.text);
    // The received text goes into the message because the service passes that message on through
    // ParseError.
    if (!time)
        throw TimeFormatError(fmt::format("Error with server response when parsing date & time.\nStatusCode: {0}\nReceived data: {1}",
                                          response.code, response.text));
    co_return time;
}

Engine::Task<std::optional<Engine::Ticks>> MachineTimeRequest::Send(const ServerDateTimeConfigNode&)
{
    // The result is known at once, so the task is already complete and the settings aren't needed.
    return Engine::CompletedTask(std::optional(Engine::Clock::Current().UtcNow()));
}

}  // namespace Halvene::ServerTime
