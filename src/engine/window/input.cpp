/*
 * Turns queued reports into the state of one frame. Reporting only appends to the queue;
 * BeginFrame clears what belonged to the last frame, then hands the reports in order to the Take
 * overload for their type. The first one that returns false stays in front and holds back all
 * later ones until the next frame.
 */
#include "engine/window/input.h"

#include <algorithm>

namespace Engine {

const Pointer& Input::Primary() const { return pointers_.size() > 1 ? pointers_[1] : pointers_[0]; }

bool Input::WentDown(Key key) const { return std::ranges::find(strokes_, key, &Stroke::key) != strokes_.end(); }

void Input::Report(int pointer, Vector2 position, bool isHeld) { reports_.push_back(Touch{pointer, position, isHeld}); }

Pointer& Input::At(int id)
{
    auto place = std::ranges::find(pointers_, id, &Pointer::id);
    // Adding a pointer can move the others in memory, so a reference from an earlier call may no
    // longer be valid.
    return place != pointers_.end() ? *place : pointers_.emplace_back(Pointer{.id = id});
}

bool Input::Take(const Touch& touch)
{
    auto& pointer = At(touch.pointer);
    if (pointer.wentDown || pointer.wentUp) return false;  // a drag begins where the finger went down, not where it is by now
    bool changes = touch.isHeld != pointer.isHeld;
    pointer.position = touch.position;
    pointer.isHeld = touch.isHeld;
    if (changes) (touch.isHeld ? pointer.wentDown : pointer.wentUp) = true;
    return true;
}

bool Input::Take(const Move& move)
{
    auto pointer = std::ranges::find(pointers_, move.pointer, &Pointer::id);
    // A move of an unknown pointer is dropped but counts as taken; otherwise it would block the
    // queue for good.
    return pointer == pointers_.end() || Take(Touch{move.pointer, move.position, pointer->isHeld});
}

bool Input::Take(Release)
{
    bool taken = true;
    for (auto& pointer : pointers_) {
        if (!pointer.isHeld) continue;
        // If one pointer refuses, the whole release is tried again in the next frame, where those
        // already released are skipped.
        pointer.wasLost = Take(Touch{pointer.id, pointer.position, false});
        taken &= pointer.wasLost;
    }
    return taken;
}

bool Input::Take(Stroke& stroke)
{
    strokes_.push_back(std::move(stroke));
    return true;
}

bool Input::Take(Vector2 notches)
{
    wheel_ += notches;
    return true;
}

void Input::BeginFrame()
{
    // A lifted finger stays for the frame that shows its wentUp and is removed here, one frame
    // later. The mouse is kept, so pointers_[0] exists in every frame.
    std::erase_if(pointers_, [](const Pointer& pointer) { return pointer.id != 0 && !pointer.isHeld; });
    for (auto& pointer : pointers_) pointer.wentDown = pointer.wentUp = pointer.wasLost = false;
    strokes_.clear();
    wheel_ = {0, 0};
    while (!reports_.empty() && std::visit([this](auto& report) { return Take(report); }, reports_.front())) reports_.pop_front();
}

}  // namespace Engine
