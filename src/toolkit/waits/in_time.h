// A result for every request to the outside world, even if no answer comes.
#pragma once
#include "engine/flows/completion.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::inline Utilities {

template <class Result> Engine::Task<> HasEnded(Engine::Task<Result> request) { co_await request; }

// Returns the request's result as soon as it completes, or `otherwise` if it throws or has not completed after `seconds`.
template <class Result> Engine::Task<Result> InTime(Engine::Task<Result> request, float seconds, Result otherwise)
{
    co_await Engine::WhenAny({HasEnded(request), WaitForSeconds(seconds, {})});
    if (!request.IsCompleted()) co_return otherwise;
    try {
        co_return co_await request;
    } catch (const std::exception& error) {
        Halvene::Log::WarningFormat("A request failed: {0}", error.what());
        co_return otherwise;
    }
}

}  // namespace Tarnwick::inline Utilities
