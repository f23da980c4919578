// Sinks under the finger and notifies its listeners of a click. A button that disappears and comes back under a resting finger is not
// clicked, since a list may have reused it for something else.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/controls/control.h"

namespace Engine {

class Button final : public Control {
public:
    Signal<> clicked;

    void OnPointerDown(const PointerEvent&) override
    {
        isMeant_ = true;
        Press(true);
    }
    void OnPointerMove(const PointerEvent& event) override { Press(isMeant_ && GetRect().Contains(event.position)); }
    void OnPointerUp(const PointerEvent&) override { Press(false); }
    void OnPointerClick(const PointerEvent&) override;
    void OnDisabled() override
    {
        isMeant_ = false;
        Press(false);
    }

private:
    void Press(bool isPressed) { GetRect().SetSinking(isPressed && IsInteractable() ? sinks : 0); }

    float sinks = 14;  // how far it sinks when pressed
    bool isMeant_ = false;

public:
    FIELDS_OF(Control, Button, sinks)
};

}  // namespace Engine
