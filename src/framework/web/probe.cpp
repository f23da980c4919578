/*
 * Sends a GET without parameters; an answer with a code of 400 or above counts as unreachable.
 */
#include "framework/web/probe.h"

#include "framework/web/web_request.h"

namespace Halvene::Web {

Engine::Task<bool> IsReachable(std::string address)
{
    WebRequest probe(std::move(address));
    // Limits both the silence and the whole request.
    probe.timeout = probe.timeLimit = 5;
    co_return (co_await probe.Send()).success;
}

}  // namespace Halvene::Web
