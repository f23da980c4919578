// Tasks that wait until the game is so far.
#pragma once
#include "debug/flows/flow_test_task.h"

namespace Tarnwick::Pellaro::FlowTests {

class WaitForSecondsTask final : public FlowTestTaskBase {
public:
    WaitForSecondsTask& WithTime(float seconds)
    {
        _seconds = seconds;
        return *this;
    }

private:
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const override;

    float _seconds = 5;

public:
    FIELDS_OF(FlowTestTaskBase, WaitForSecondsTask, _seconds)
};

// A task that waits for one thing.
class WaitForConditionTask : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const final;
    virtual bool IsMet() const = 0;
};

// On the pitch of a match, whatever stands before its kick-off.
class WaitForIngameStateReadyTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

// On the pitch of a lesson.
class WaitForTutorialStateReady final : public WaitForConditionTask {
    bool IsMet() const override;
};

// Until no picture frames the play. It does not wait for one to come.
class WaitForGoalAnimationFinishTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

// Until the pitch of a lesson is not covered any more.
class WaitForFadeOutTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

class WaitForTutorialExplanationWindowShownTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

}  // namespace Tarnwick::Pellaro::FlowTests
