/*
 * Runs the named rule function and hands its result to resultCallback before returning; the error
 * callback is not used.
 */
#include "backend/calls/backend_call_mock_service.h"

#include "backend/calls/backend_constants.h"

namespace Tarnwick::Backend {

void BackendCallMockService::ExecuteFunction(const ExecuteFunctionRequest& request,
                                             std::function<void(const ExecuteFunctionResult&)> resultCallback,
                                             std::function<void(const PlayFabError&)>)
{
    constexpr std::string_view suffix = BackendConstants::UpdateSuffix;
    auto name = request.FunctionName;
    // BackendCallService may have added the suffix, but the functions are run without it:
    // "Ping_Update" becomes "Ping". The loop removes each occurrence, wherever it stands.
    for (auto at = name.find(suffix); at != std::string::npos; at = name.find(suffix)) name.erase(at, suffix.size());
    resultCallback({functions_.Run(name, request.FunctionParameter.get())});
}

}  // namespace Tarnwick::Backend
