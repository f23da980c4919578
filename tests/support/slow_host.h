// A slow backend: the test decides when it responds.
#pragma once
#include "backend/backend_facade.h"
#include "backend/calls/backend_call_mock_service.h"
#include "backend_rules/backend_rules.h"

struct SlowHost : Tarnwick::Backend::IFunctionHost {
    explicit SlowHost(Tarnwick::Pellaro::BackendLogic::BackendRules& rules) : rules_(rules.functions) {}
    // For the modules of a scene that are installed afterwards.
    static void Bind(Engine::Container& scene)
    {
        scene.Bind<SlowHost>().As<Tarnwick::Backend::IFunctionHost>();
        scene.Bind<Tarnwick::Backend::BackendCallService>();
        scene.BindModule<Tarnwick::Backend::BackendFacade>([](Engine::Container&) {});
    }
    void ExecuteFunction(const Tarnwick::Backend::ExecuteFunctionRequest& request,
                         std::function<void(const Tarnwick::Backend::ExecuteFunctionResult&)> result,
                         std::function<void(const Tarnwick::Backend::PlayFabError&)> error) override
    {
        calls_.push_back([=, this] { rules_.ExecuteFunction(request, result, error); });
    }
    void Answer()  // responds to all calls so far
    {
        for (auto& call : std::exchange(calls_, {})) call();
    }

private:
    Tarnwick::Backend::BackendCallMockService rules_;
    std::vector<std::function<void()>> calls_;
};
