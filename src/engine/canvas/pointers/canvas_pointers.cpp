/*
 * Follows each pointer from press to release and reports it to components found by walking up from
 * the touched graphic. Begin picks the targets once, and Move and End keep using them, so a finger
 * stays with its button and its list wherever it goes. A touch starts as a possible click; LetGo
 * rules the click out when a different component takes over as a drag, or when the pointer is
 * lost.
 */
#include "engine/canvas/pointers/canvas_pointers.h"

#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/graphic.h"
#include "engine/log/guard.h"

namespace Engine {

namespace {

template <class T> Handle<T> TargetFor(const Handle<Graphic>& touched)
{
    auto* found = touched ? touched->GetObject().FindAbove<T>() : nullptr;
    return found ? Handle<T>(found) : Handle<T>();
}

// A disabled list doesn't move, and neither does a list around it.
template <class T> Handle<T> MovableFor(const Handle<Graphic>& touched)
{
    auto target = TargetFor<T>(touched);
    return target && dynamic_cast<const Component&>(*target).IsEnabled() ? target : Handle<T>();
}

bool StopsWhatMoves(const Handle<Graphic>& touched)
{
    bool stops = false;
    // Asks the drag targets all the way up, even after one has answered true, because each call
    // may also stop a motion.
    for (auto* object = touched ? &touched->GetObject() : nullptr; object; object = object->Parent())
        if (auto* target = object->Find<IDragTarget>()) stops |= target->CatchPointer();
    return stops;
}

template <class T, class Method> void Tell(const Handle<T>& target, Method method, const PointerEvent& event)
{
    if (auto* listener = target.Get()) Guarded([&] { (listener->*method)(event); });
}

}  // namespace

Graphic* CanvasPointers::TopAt(Vector2 position)
{
    auto hits = canvases_.HitsAt(position);
    return hits.empty() ? nullptr : hits.front().graphic;
}

void CanvasPointers::Update()
{
    if (!isEnabled) return;
    auto& input = Input::Current();
    for (auto& pointer : input.Pointers()) {
        if (pointer.wentDown) Begin(pointer);
        // A pointer that went down while isEnabled was false has no entry here, so it is ignored
        // until its next press.
        auto touch = touches_.find(pointer.id);
        if (touch == touches_.end()) continue;
        Move(touch->second, pointer.position);
        if (pointer.isHeld) continue;
        // This sends the up event and clears mayClick, so End adds neither a second up event nor a
        // click. A running drag still gets its OnDragEnd.
        if (pointer.wasLost) LetGo(touch->second);
        auto ended = std::move(touch->second);
        touches_.erase(touch);
        End(ended);
    }
    if (input.Wheel() != Vector2(0))
        if (auto target = MovableFor<IWheelTarget>(TopAt(input.Primary().position))) target->OnWheel(input.Wheel());
}

void CanvasPointers::Begin(const Pointer& pointer)
{
    auto& touch = touches_[pointer.id] = {};
    touch.event = {pointer.id, pointer.position, pointer.position, Vector2(0), TopAt(pointer.position)};
    touch.dragTarget = MovableFor<IDragTarget>(touch.event.touched);
    // If the touch only stopped a motion, target stays empty and the selection is cleared, but
    // dragTarget is kept, so the same finger can go on to drag.
    touch.mayClick = !StopsWhatMoves(touch.event.touched);
    if (touch.mayClick) touch.target = TargetFor<IPointerTarget>(touch.event.touched);
    Select(touch.mayClick ? TargetFor<ISelectable>(touch.event.touched) : nullptr);
    Tell(touch.target, &IPointerTarget::OnPointerDown, touch.event);
}

void CanvasPointers::Move(Touch& touch, Vector2 position)
{
    touch.event.movement = position - touch.event.position;
    touch.event.position = position;
    if (touch.event.movement == Vector2(0)) return;
    if (touch.mayClick) Tell(touch.target, &IPointerTarget::OnPointerMove, touch.event);
    // Measured from the start, so slow movement adds up: three steps of 5 pixels in one direction
    // reach 15 and start the drag, while exactly 12 doesn't.
    if (!touch.isDragging && touch.dragTarget && glm::length(position - touch.event.start) > dragDistance) {
        touch.isDragging = true;
        if (touch.target.Target() != touch.dragTarget.Target()) LetGo(touch);  // the list moves, so the player didn't mean its button
        Tell(touch.dragTarget, &IDragTarget::OnDragBegin, touch.event);
    }
    if (touch.isDragging) Tell(touch.dragTarget, &IDragTarget::OnDrag, touch.event);
}

void CanvasPointers::End(Touch& touch)
{
    touch.event.touched = TopAt(touch.event.position);
    if (touch.mayClick) Tell(touch.target, &IPointerTarget::OnPointerUp, touch.event);
    if (touch.isDragging) Tell(touch.dragTarget, &IDragTarget::OnDragEnd, touch.event);
    // The release may be on another graphic than the press, as long as both lead up to the same
    // target.
    if (touch.mayClick && TargetFor<IPointerTarget>(touch.event.touched) == touch.target)
        Tell(touch.target, &IPointerTarget::OnPointerClick, touch.event);
}

void CanvasPointers::LetGo(Touch& touch)
{
    if (std::exchange(touch.mayClick, false)) Tell(touch.target, &IPointerTarget::OnPointerUp, touch.event);
}

void CanvasPointers::Select(Handle<ISelectable> selected)
{
    if (selected == selected_) return;
    // The new selection is stored before the calls, so a listener that reads Selected() or selects
    // something else already works with the current state.
    auto before = std::exchange(selected_, selected);
    if (before) Guarded([&] { before->OnDeselected(); });
    if (selected) Guarded([&] { selected->OnSelected(); });
}

}  // namespace Engine
