#include "engine/window/input.h"

#include <algorithm>

namespace Engine {

const Pointer& Input::Primary() const { return pointers_.size() > 1 ? pointers_[1] : pointers_[0]; }

bool Input::WentDown(Key key) const { return std::ranges::find(strokes_, key, &Stroke::key) != strokes_.end(); }

void Input::Report(int pointer, Vector2 position, bool isHeld) { reports_.push_back(Touch{pointer, position, isHeld}); }

void Input::ReleaseAll()
{
    for (auto& pointer : pointers_)
        if (pointer.isHeld) Report(pointer.id, pointer.position, false);
}

Pointer& Input::At(int id)
{
    auto place = std::ranges::find(pointers_, id, &Pointer::id);
    return place != pointers_.end() ? *place : pointers_.emplace_back(Pointer{.id = id});
}

bool Input::Take(const Touch& touch)
{
    auto& pointer = At(touch.pointer);
    bool changes = touch.isHeld != pointer.isHeld;
    if (changes && (pointer.wentDown || pointer.wentUp)) return false;
    pointer.position = touch.position;
    pointer.isHeld = touch.isHeld;
    if (changes) (touch.isHeld ? pointer.wentDown : pointer.wentUp) = true;
    return true;
}

void Input::BeginFrame()
{
    std::erase_if(pointers_, [](const Pointer& pointer) { return pointer.id != 0 && !pointer.isHeld; });
    for (auto& pointer : pointers_) pointer.wentDown = pointer.wentUp = false;
    strokes_.clear();
    wheel_ = {0, 0};
    for (; !reports_.empty(); reports_.pop_front()) {
        auto& report = reports_.front();
        if (auto* touch = std::get_if<Touch>(&report)) {
            if (!Take(*touch)) return;
        } else if (auto* stroke = std::get_if<Stroke>(&report)) strokes_.push_back(std::move(*stroke));
        else wheel_ += std::get<Vector2>(report);
    }
}

}  // namespace Engine
