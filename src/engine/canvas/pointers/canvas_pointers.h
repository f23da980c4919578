// Turns what the player's fingers and mouse do into events for the components that they touch.
#pragma once
#include "engine/canvas/pointers/pointer_event.h"
#include "engine/objects/object.h"
#include "engine/window/input.h"

#include <map>

namespace Engine {

class Canvases;

class CanvasPointers {
public:
    static CanvasPointers& Current();
    explicit CanvasPointers(Canvases& canvases) : canvases_(canvases) {}

    void Update();          // once a frame, after the input
    bool isEnabled = true;  // if false, touches are ignored

    void Select(Handle<ISelectable> selected);  // empty: deselects
    const Handle<ISelectable>& Selected() const { return selected_; }

    // A finger that moves farther than this starts a drag; in pixels.
    static constexpr float dragDistance = 12;

private:
    struct Touch {
        PointerEvent event;
        Handle<IPointerTarget> target;
        Handle<IDragTarget> dragTarget;
        bool isDragging = false;
        bool mayClick = true;
    };
    void Begin(const Pointer& pointer);
    void Move(Touch& touch, Vector2 position);
    void End(Touch& touch);
    static void LetGo(Touch& touch);
    Graphic* TopAt(Vector2 position);

    Canvases& canvases_;
    std::map<int, Touch> touches_;
    Handle<ISelectable> selected_;
};

}  // namespace Engine
