/*
 * Holds the state of one character's input, which writers set and the character reads. A locked
 * controller ignores every write here, so its last direction stays in force.
 */
#include "toolkit/input/input_controller.h"

#include "engine/time/clock.h"

#include <glm/geometric.hpp>

namespace Tarnwick {

double InputController::GameTime() { return Engine::Clock::Current().Now(); }

void InputController::SetDirection(Engine::Vector3 direction)
{
    // Vectors shorter than about 0.00001 are still written as the direction, but do not count as
    // aiming.
    static constexpr float squareOfNone = 9.9999994e-11f;
    if (isLocked_) return;
    if (glm::dot(direction, direction) >= squareOfNone) {
        lastNonZeroDirection_ = direction;
        hasDirectionSinceAction_ = true;
    }
    isLed_ = false;
    direction_.SetValue(direction);
}

void InputController::Lead(Engine::Vector3 direction)
{
    if (isLocked_) return;
    bool hadDirection = hasDirectionSinceAction_;
    SetDirection(direction);
    // SetDirection may raise this flag and clears isLed_, so both are put right after the call.
    hasDirectionSinceAction_ = hadDirection;
    isLed_ = true;
}

void InputController::FireAction()
{
    if (isLocked_) return;
    hasDirectionSinceAction_ = false;
    onAction_.Fire();
    // Set after the event, so its subscribers still read the time of the previous action.
    lastActionTime_ = now_();
}

void InputController::SetFocusLock(bool focus)
{
    if (!isLocked_) focusLock_.SetValue(focus);
}

}  // namespace Tarnwick
