// Can be pressed: its surface sinks under the finger, and whoever listens hears of a click.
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

    void OnPointerDown(const PointerEvent&) override;
    void OnPointerUp(const PointerEvent&) override;
    void OnPointerClick(const PointerEvent&) override;
    void OnDisabled() override { GetRect().SetSinking(0); }

private:
    float sinks = 14;  // that far, when pressed

public:
    FIELDS_OF(Control, Button, sinks)
};

}  // namespace Engine
