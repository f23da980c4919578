// Refuses a request that the game itself never makes. Unlike other refusals, this is logged.
#pragma once
#include "data/records/general/backend_response.h"
#include "framework/log/log.h"

namespace Tarnwick::Pellaro::BackendLogic {

inline Backend::BackendResponse<> LogAndFail(std::string message, int code)
{
    Halvene::Log::Error(message);
    return Backend::BackendResponse<>::Fail(std::move(message), code);
}

}  // namespace Tarnwick::Pellaro::BackendLogic
