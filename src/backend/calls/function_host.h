// Where backend functions run. All hosts are called in the same way as the hosted service.
#pragma once
#include "data/cloud/playfab_client.h"
#include "data/records/general/request_parameters.h"

#include <functional>
#include <memory>
#include <string>

namespace Tarnwick::Backend {

struct ExecuteFunctionRequest {
    std::string FunctionName;
    std::shared_ptr<Tarnwick::BackendModel::RequestParameters> FunctionParameter;
};
struct ExecuteFunctionResult {
    std::string FunctionResult;  // a BackendResponse as JSON
};
using Halvene::PlayFab::PlayFabError;

struct IFunctionHost {
    virtual ~IFunctionHost() = default;
    // Calls one of the two callbacks, now or later.
    virtual void ExecuteFunction(const ExecuteFunctionRequest& request, std::function<void(const ExecuteFunctionResult&)> resultCallback,
                                 std::function<void(const PlayFabError&)> errorCallback) = 0;
    virtual void AllowDeveloperFunctions() {}  // those that players must not call; a host may still refuse them
};

}  // namespace Tarnwick::Backend
