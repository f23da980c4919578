// Tasks that wait until the game has reached a certain point.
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

// Base of the tasks that wait for a condition.
class WaitForConditionTask : public FlowTestTaskBase {
    Engine::Task<> Run(float timeout, FlowTestResult& result, Engine::CancellationToken cancellation) const final;
    virtual bool IsMet() const = 0;
};

// Until the game is on the pitch of a match, even if the kick-off is yet to come.
class WaitForIngameStateReadyTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

// Until the game is on the pitch of a lesson.
class WaitForTutorialStateReady final : public WaitForConditionTask {
    bool IsMet() const override;
};

// Until no animation covers the play. It does not wait for one to start.
class WaitForGoalAnimationFinishTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

// Until the pitch of a lesson is no longer covered.
class WaitForFadeOutTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

class WaitForTutorialExplanationWindowShownTask final : public WaitForConditionTask {
    bool IsMet() const override;
};

}  // namespace Tarnwick::Pellaro::FlowTests
