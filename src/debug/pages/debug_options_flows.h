/*
 * Offers buttons to start and stop a flow test and readings of how it went. The lambdas hold this,
 * so the page must not move; the facade keeps it behind a pointer.
 */
#pragma once
#include "debug/flows/flow_tests.h"
#include "debug/pages/debug_page.h"
#include "engine/flows/latest_flow.h"

namespace Tarnwick::Pellaro::DebugOptions {

// Runs a flow from assets/Flows in the current game.
class DebugOptions_Flows final : public DebugOptionGameStateBase, public Engine::TaskOwner {
public:
    DebugOptions_Flows() : DebugOptionGameStateBase("Flows", {})
    {
        Value("Flow", flow_);
        Button("Start", [this] { running_.Start(this, &DebugOptions_Flows::Run); });
        Button("Stop", [this] { running_.End(); });
        Reading("IsTestRunning", [this] { return config_ && config_->IsTestRunning(); });
        Reading("HasPassed", [this] { return hasPassed_; });
    }

private:
    Engine::Task<> Run();

    std::string flow_ = "FirstMatch";
    // Null until the first start and while Run reloads it, so IsTestRunning checks it first.
    std::shared_ptr<FlowTests::FlowTestsConfig> config_;
    bool hasPassed_ = false;  // the last one
    Engine::LatestFlow running_;
};

}  // namespace Tarnwick::Pellaro::DebugOptions
