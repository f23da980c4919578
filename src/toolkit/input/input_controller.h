// The input channel of one match character: a direction to move in, an action and a focus lock. Touches or the AI write it, the character
// reads it.
#pragma once
#include "engine/objects/handle.h"
#include "engine/values/vector.h"
#include "toolkit/observable/observable_event.h"
#include "toolkit/observable/observable_property.h"

#include <functional>

namespace Tarnwick {

class InputController : public Engine::Entity {
public:
    using Clock = std::function<double()>;
    explicit InputController(Clock now = &GameTime) : now_(std::move(now)) {}

    IReadOnlyObservableProperty<Engine::Vector3>& Direction() const { return direction_; }  // notifies on every write
    IReadOnlyObservableEvent<>& OnAction() const { return onAction_; }
    IReadOnlyObservableProperty<bool>& FocusLock() const { return focusLock_; }
    Engine::Vector3 LastNonZeroDirection() const { return lastNonZeroDirection_; }
    double LastActionTime() const { return lastActionTime_; }                  // by its clock, in seconds; 0 before the first action
    bool HasDirectionSinceAction() const { return hasDirectionSinceAction_; }  // a non-zero one; already false when OnAction fires

    // These do nothing while the controller is locked.
    void SetDirection(Engine::Vector3 direction);
    void Lead(Engine::Vector3 direction);  // the same, but does not count as aiming: HasDirectionSinceAction stays unchanged
    bool IsLed() const { return isLed_; }  // whether Lead set the current direction
    void FireAction();
    void SetFocusLock(bool focus);

    void SetControllerLocked(bool isLocked) { isLocked_ = isLocked; }  // the current direction stays

private:
    static double GameTime();

    Clock now_;
    bool isLocked_ = false;
    ObservableProperty<Engine::Vector3> direction_{Engine::Vector3(0), alwaysNotify};
    ObservableEvent<> onAction_;
    ObservableProperty<bool> focusLock_;
    Engine::Vector3 lastNonZeroDirection_{0};
    double lastActionTime_ = 0;
    bool hasDirectionSinceAction_ = false;
    bool isLed_ = false;
};

}  // namespace Tarnwick
