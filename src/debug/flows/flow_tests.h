// Automated flows, which files in assets/Flows describe: each setup is a list of tasks that play the running game.
#pragma once
#include "debug/flows/sequences.h"

namespace Tarnwick::Pellaro::FlowTests {

class FlowTestsSetup {
public:
    bool Enabled() const { return _enabled; }
    float InitialDelay() const { return _initialDelay; }  // seconds
    const FlowTestTasks& Tasks() const { return _tasks; }

private:
    bool _enabled = true;
    float _initialDelay = 3;
    FlowTestTasks _tasks;

public:
    FIELDS(FlowTestsSetup, _enabled, _initialDelay, _tasks)
};

class FlowTestsConfig {
public:
    bool IsTestRunning() const { return isTestRunning_; }

private:
    friend Engine::Task<bool> RunFlowTests(std::shared_ptr<FlowTestsConfig> config, Engine::CancellationToken cancellation);
    std::vector<FlowTestsSetup> _setups;
    bool isTestRunning_ = false;

public:
    FIELDS(FlowTestsConfig, _setups)
};

// Runs the enabled setups one after the other, each until one of its tasks fails. Returns whether all succeeded; errors are logged.
Engine::Task<bool> RunFlowTests(std::shared_ptr<FlowTestsConfig> config, Engine::CancellationToken cancellation = {});

}  // namespace Tarnwick::Pellaro::FlowTests
