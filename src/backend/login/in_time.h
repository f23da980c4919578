// An answer for everybody who asks the world outside, also when that gives none.
#pragma once
#include "data/cloud/playfab_client.h"
#include "engine/flows/completion.h"
#include "framework/log/log.h"
#include "toolkit/waits/task_waits.h"

namespace Halvene {

template <class Result> Engine::Task<> HasEnded(Engine::Task<Result> request) { co_await request; }

// `otherwise`, when none has come after some seconds or an error has ended the request. It answers in the moment when the request does.
template <class Result> Engine::Task<Result> InTime(Engine::Task<Result> request, float seconds, Result otherwise)
{
    co_await Engine::WhenAny({HasEnded(request), Tarnwick::WaitForSeconds(seconds, {})});
    if (!request.IsCompleted()) co_return otherwise;
    try {
        co_return co_await request;
    } catch (const std::exception& error) {
        Log::WarningFormat("A request broke off: {0}", error.what());
        co_return otherwise;
    }
}

// Of the hosted backend.
template <class Result> Engine::Task<PlayFab::Answer<Result>> InTime(Engine::Task<PlayFab::Answer<Result>> request)
{
    using namespace PlayFab;
    constexpr float seconds = 15;
    return InTime(std::move(request), seconds, Answer<Result>{PlayFabError{PlayFabError::NoConnection, "the backend does not answer"}});
}

}  // namespace Halvene
