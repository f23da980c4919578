// The touch events that components on a canvas receive. An event goes to the nearest object, from the touched one upwards, that has a
// component for it.
#pragma once
#include "engine/objects/handle.h"
#include "engine/values/vector.h"

namespace Engine {

class Graphic;

struct PointerEvent {
    int pointer = 0;
    Vector2 position{0};      // pixels of the screen, from the bottom left
    Vector2 start{0};         // where it went down
    Vector2 movement{0};      // since the last event
    Handle<Graphic> touched;  // when it went down; at the end, when it went up
};

struct IPointerTarget {
    virtual ~IPointerTarget() = default;
    virtual void OnPointerDown(const PointerEvent&) {}
    virtual void OnPointerMove(const PointerEvent&) {}  // even outside the target, as long as a click is still possible
    virtual void OnPointerUp(const PointerEvent&) {}    // also called when a drag takes over
    virtual void OnPointerClick(const PointerEvent&) {}
};

struct IDragTarget {
    virtual ~IDragTarget() = default;
    virtual bool CatchPointer() { return false; }  // a finger touched it or an object below; returns whether that only stopped its motion
    virtual void OnDragBegin(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent&) {}
    virtual void OnDragEnd(const PointerEvent&) {}
};

struct IWheelTarget {
    virtual ~IWheelTarget() = default;
    virtual void OnWheel(Vector2 notches) = 0;
};

// At most one is selected at a time, by a touch or by code; a touch elsewhere deselects it.
struct ISelectable {
    virtual ~ISelectable() = default;
    virtual void OnSelected() {}
    virtual void OnDeselected() {}
};

}  // namespace Engine
