// Where a figure looks while it runs.
#pragma once
#include "match_ai/minds/mind.h"
#include "match_ai/trees/tasks.h"

namespace Tarnwick::Pellaro::Ingame {

struct AiSetFocusTargetToBallAction : CharacterAction {
    void Act(Mind& mind) const override;
};
struct AiUnsetTargetFocusAction : CharacterAction {
    void Act(Mind& mind) const override { mind.character.SetFocusTarget(nullptr); }
};
struct AiSetFocusWalkAction : CharacterAction {  // it keeps facing its target, whichever way it runs
    void Act(Mind& mind) const override { mind.character.InputController().SetFocusLock(true); }
};
struct AiUnsetFocusLockAction : CharacterAction {
    void Act(Mind& mind) const override { mind.character.InputController().SetFocusLock(false); }
};

// Whether it defends between the ball and its goal, near enough to keep an eye on the ball.
struct ShouldFocusOnBall : CharacterConditional {
    bool IsMet(const Mind& mind) const override;
};

// Delays the figure's reaction to a change of possession.
class BoidWaitWithoutBallInertiaTime : public CharacterTask {
public:
    void OnStart(Mind& mind) override;
    TaskStatus OnUpdate(Mind& mind) override;

private:
    double end_ = 0;
};

}  // namespace Tarnwick::Pellaro::Ingame
