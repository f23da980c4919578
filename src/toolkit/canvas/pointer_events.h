// Components that report what the player's finger does to an object.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/pointers/pointer_event.h"
#include "engine/objects/object.h"

namespace Tarnwick::inline Ui {

class UiDragEventsHandler : public Engine::Component, public Engine::IDragTarget {
public:
    Engine::Signal<const Engine::PointerEvent&> OnDragBegan;
    Engine::Signal<> OnDragAction;  // at each movement
    Engine::Signal<> OnDragEnded;

    void OnDragBegin(const Engine::PointerEvent& event) override { OnDragBegan.Raise(event); }
    void OnDrag(const Engine::PointerEvent&) override { OnDragAction.Raise(); }
    void OnDragEnd(const Engine::PointerEvent&) override { OnDragEnded.Raise(); }
    FIELDS(UiDragEventsHandler)
};

// Makes an image on a canvas in the world work as a button.
class Physics2dButton : public Engine::Component, public Engine::IPointerTarget {
public:
    Engine::Signal<> OnClicked;

    void SetInteractable(bool interactable) { _interactable = interactable; }
    void SetActive(bool active) { GetObject().SetActive(active); }
    void OnPointerClick(const Engine::PointerEvent&) override
    {
        if (_interactable) OnClicked.Raise();
    }

private:
    bool _interactable = true;

public:
    FIELDS(Physics2dButton, _interactable)
};

}  // namespace Tarnwick::inline Ui
