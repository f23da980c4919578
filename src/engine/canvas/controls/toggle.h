// A switch with two pictures, one for each of its states.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/controls/control.h"

namespace Engine {

class Toggle final : public Control {
public:
    bool IsOn() const { return isOn; }
    void SetOn(bool value);  // notifies the listeners of a change
    Signal<bool> changed;

    void OnPointerClick(const PointerEvent&) override;
    void OnFieldsWritten() override { Show(); }
    void OnEnabled() override { Show(); }

private:
    void Show();

    bool isOn = false;
    Handle<Object> on;
    Handle<Object> off;

public:
    FIELDS_OF(Control, Toggle, isOn, on, off)
};

}  // namespace Engine
