// Can be pressed: its surface sinks under the finger, and whoever listens hears of a click. One that leaves and comes back under a resting
// finger was not meant: a list may have filled it anew.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/pointers/pointer_event.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

// Base of everything that reacts to touches and can be switched off.
class Control : public Component, public IPointerTarget {
public:
    bool IsInteractable() const;  // with the canvas groups above
    void SetInteractable(bool value) { interactable = value; }
    RectTransform& GetRect() const { return *GetTransform().Rect(); }
    void OnAdded() override { RectTransform::Of(GetObject()); }

private:
    bool interactable = true;

public:
    FIELDS(Control, interactable)
};

class Button final : public Control {
public:
    Signal<> clicked;

    void OnPointerDown(const PointerEvent&) override
    {
        isMeant_ = true;
        Press(true);
    }
    void OnPointerMove(const PointerEvent& event) override { Press(GetRect().Contains(event.position)); }
    void OnPointerUp(const PointerEvent&) override { Press(false); }
    void OnPointerClick(const PointerEvent&) override;
    void OnDisabled() override
    {
        isMeant_ = false;
        Press(false);
    }

private:
    void Press(bool isPressed) { GetRect().SetSinking(isPressed && IsInteractable() ? sinks : 0); }

    float sinks = 14;  // that far, when pressed
    bool isMeant_ = false;

public:
    FIELDS_OF(Control, Button, sinks)
};

}  // namespace Engine
