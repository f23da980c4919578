/*
 * Connects the touch model to whichever controller is assigned and passes that controller's
 * actions on. Subscribers of the facade therefore stay subscribed when the controller changes.
 */
#include "toolkit/input/input_facade.h"

#include "engine/window/input.h"

namespace Tarnwick {

void InputFacade::AssignController(InputController& controller)
{
    // Assigning the same controller again keeps its one subscription; a different one first ends
    // the old subscription.
    if (model_.controller.Get() == &controller) return;
    ClearController();
    model_.controller = controller;
    controller.OnAction().Subscribe({controllerActions_, this, &InputFacade::Relay});
}

void InputFacade::ClearController()
{
    controllerActions_.End();
    model_.controller = nullptr;
}

void InputFacade::SteerAgain()
{
    auto& pointer = Engine::Input::Current().Primary();
    if (model_.touchStarted && pointer.isHeld && !model_.IsInteractionBlocked()) model_.Steer(pointer.position);
}

Engine::Vector3 InputFacade::Direction() const { return model_.controller ? model_.controller->Direction().Value() : Engine::Vector3(0); }

}  // namespace Tarnwick
