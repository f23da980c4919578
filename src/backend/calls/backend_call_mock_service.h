// Runs the backend functions inside the game, in place of the hosted service. Every call gets its response before it returns.
#pragma once
#include "backend/calls/function_host.h"
#include "backend_rules/calls/rule_functions.h"

namespace Tarnwick::Backend {

class BackendCallMockService final : public IFunctionHost {
public:
    explicit BackendCallMockService(Pellaro::BackendLogic::RuleFunctions& functions) : functions_(functions) {}
    void ExecuteFunction(const ExecuteFunctionRequest& request, std::function<void(const ExecuteFunctionResult&)> resultCallback,
                         std::function<void(const PlayFabError&)> errorCallback) override;
    void AllowDeveloperFunctions() override { functions_.SetDebugTooling(true); }

private:
    Pellaro::BackendLogic::RuleFunctions& functions_;
};

}  // namespace Tarnwick::Backend
