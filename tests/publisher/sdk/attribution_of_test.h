/*
 * Replaces the attribution SDK in tests. Start keeps what it was given and returns a task that
 * stays open until the test completes the answer; an empty start means that the service was not
 * started.
 */
#pragma once
#include "engine/flows/completion.h"
#include "framework/core/core_service.h"
#include "publisher/sdk/attribution_sdk.h"

// An attribution service whose answer the test gives.
struct AttributionOfTest final : Halvene::CoreService, Dravendt::Vantaplay::IAttributionSdk {
    using RequiredServices = Halvene::ServiceTypes<>;
    void OnInitialize() override {}
    Engine::Task<std::optional<std::string>> Start(const Dravendt::Vantaplay::AttributionStart& given) override
    {
        start = given;
        return answer.Task();
    }
    void SetUninstallToken(const std::string&) override {}
    std::optional<Dravendt::Vantaplay::AttributionStart> start;
    Engine::Completion<std::optional<std::string>> answer;
};
