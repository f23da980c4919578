// An answer for everybody who asks the world outside, also when that gives none.
#pragma once
#include "engine/flows/completion.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::inline Utilities {

template <class Result> Engine::Task<> HasEnded(Engine::Task<Result> request) { co_await request; }

// `otherwise`, when none has come after some seconds or an error has ended the request. It answers in the moment when the request does.
template <class Result> Engine::Task<Result> InTime(Engine::Task<Result> request, float seconds, Result otherwise)
{
    co_await Engine::WhenAny({HasEnded(request), WaitForSeconds(seconds, {})});
    if (!request.IsCompleted()) co_return otherwise;
    try {
        co_return co_await request;
    } catch (const std::exception& error) {
        Halvene::Log::WarningFormat("A request broke off: {0}", error.what());
        co_return otherwise;
    }
}

}  // namespace Tarnwick::inline Utilities
