// Tasks that run others, one after the other.
#pragma once
#include "debug/flows/flow_test_task.h"

#include <memory>

namespace Tarnwick::Pellaro::FlowTests {

using FlowTestTasks = std::vector<std::shared_ptr<FlowTestTaskBase>>;

// Stops when one of them fails. They use the group's timeout, not their own.
class FlowTestGroup final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    FlowTestTasks _group;

public:
    FIELDS_OF(FlowTestTaskBase, FlowTestGroup, _group)
};

// Waits after a goal in a lesson until the next attempt can begin.
class AfterGoalSequenceTask final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;
};

// An attempt to score.
class DoTutorialGoalFlowTask final : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;
};

}  // namespace Tarnwick::Pellaro::FlowTests
