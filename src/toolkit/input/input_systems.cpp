/*
 * Turns the primary pointer into input for the assigned controller, once per tick. A press inside
 * the touch area starts a touch, holding it steers, and releasing it stops the character and fires
 * the action.
 */
#include "toolkit/input/input_systems.h"

#include "engine/window/input.h"

namespace Tarnwick {

void InputReadTouchSystem::Tick()
{
    auto& pointer = Engine::Input::Current().Primary();
    Read(pointer);
    // Cleared after Read, which needs the flag once more in the tick of the release.
    if (!pointer.isHeld) model_.touchStarted = false;  // even if it steered nobody
}

void InputReadTouchSystem::Read(const Engine::Pointer& pointer)
{
    // A touch that is still held keeps touchStarted, so it steers again once the last blocker is
    // gone.
    if (model_.IsInteractionBlocked()) return model_.Stand();
    if (pointer.wentDown && touchArea_.Contains(pointer.position) && !(screens_ && screens_->IsPointerOverUIElement())) {
        model_.touchStartPosition.SetValue(pointer.position);
        model_.touchStarted = true;
    }
    if (model_.controller && model_.touchStarted) Steer(*model_.controller, pointer);
}

void InputReadTouchSystem::Steer(InputController& controller, const Engine::Pointer& pointer)
{
    if (pointer.isHeld) {
        model_.touchPosition.SetValue(pointer.position);
        model_.Steer(pointer.position);
    } else {
        model_.touchPosition.SetValue(Engine::Vector2(0));
        controller.SetDirection(Engine::Vector3(0));
    }
    // A lost pointer stops the character without an action.
    if (pointer.wentUp && !pointer.wasLost) controller.FireAction();
}

void InputClearOnWindowShowSystem::Clear()
{
    model_.Stand();
    model_.touchStarted = false;
}

}  // namespace Tarnwick
