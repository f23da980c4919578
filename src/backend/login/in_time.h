#pragma once
#include "data/cloud/playfab_client.h"
#include "toolkit/waits/in_time.h"

namespace Halvene {

using Tarnwick::InTime;

// InTime for requests to the hosted backend: if no answer comes in time, the result is the error NoConnection.
template <class Result> Engine::Task<PlayFab::Answer<Result>> InTime(Engine::Task<PlayFab::Answer<Result>> request)
{
    using namespace PlayFab;
    constexpr float seconds = 15;
    return InTime(std::move(request), seconds, Answer<Result>{PlayFabError{PlayFabError::NoConnection, "the backend does not answer"}});
}

}  // namespace Halvene
