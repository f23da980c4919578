// Where backend functions run: the hosted service's way of calling them, whoever answers.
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
    // Calls one of the two back, now or later.
    virtual void ExecuteFunction(const ExecuteFunctionRequest& request, std::function<void(const ExecuteFunctionResult&)> resultCallback,
                                 std::function<void(const PlayFabError&)> errorCallback) = 0;
    virtual void AllowDeveloperFunctions() {}  // those that players must not call; a host may refuse them all the same
};

}  // namespace Tarnwick::Backend
