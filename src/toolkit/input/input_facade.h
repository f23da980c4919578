// Lets touches steer one character.
#pragma once
#include "engine/container/kernel.h"
#include "toolkit/input/input_model.h"

namespace Tarnwick {

class InputFacade : public Engine::Kernel {
public:
    InputFacade(Engine::Container& module, InputModel& model) : Kernel(module), model_(model) {}

    void AssignController(InputController& controller);
    void ClearController();
    // Applies a touch that is still held to a controller that was assigned after the touch was read.
    void SteerAgain();
    bool IsTouched() const { return model_.touchStarted; }
    bool HasController() const { return static_cast<bool>(model_.controller); }

    Engine::Vector3 Direction() const;                                  // zero without a controller
    IReadOnlyObservableEvent<>& OnAction() const { return onAction_; }  // of whichever controller is assigned
    IReadOnlyObservableProperty<Engine::Vector2>& TouchStartPosition() const { return model_.touchStartPosition; }
    IReadOnlyObservableProperty<Engine::Vector2>& TouchPosition() const { return model_.touchPosition; }

private:
    void Relay() { onAction_.Fire(); }

    InputModel& model_;
    Engine::Subscriptions controllerActions_;
    ObservableEvent<> onAction_;
};

}  // namespace Tarnwick
