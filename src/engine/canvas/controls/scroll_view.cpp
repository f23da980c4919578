#include "engine/canvas/controls/scroll_view.h"

#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
constexpr float wheelStep = 160;    // canvas units per notch
constexpr float springRate = 20;    // rate at which a gap closes, per second
constexpr float resistance = 0.4f;  // beyond its end, the content moves by this share of the finger's movement
constexpr float slowest = 60;       // units per second; anything slower seems to stand still
}  // namespace

ScrollView::Overlap ScrollView::Overlaps() const
{
    auto view = Viewport()->Area(), inner = content->Area();
    Vector2 place = content->GetTransform().LocalPosition(), scale = content->GetTransform().LocalScale();
    auto low = place + inner.Min() * scale, high = low + inner.Size() * scale;
    return {view.Min() - low, high - view.Min() - view.Size()};
}

Vector2 ScrollView::NormalizedPosition() const
{
    if (!Viewport()) return {0, 1};
    auto [lower, upper] = Overlaps();
    Vector2 position(0, 1);
    for (int axis = 0; axis < 2; ++axis)
        if (float hidden = lower[axis] + upper[axis]; hidden > 0.01f) position[axis] = lower[axis] / hidden;
    return position;
}

void ScrollView::SetNormalizedPosition(Vector2 position)
{
    if (!Viewport()) return;
    auto [lower, upper] = Overlaps();
    auto distance = GapToClose();  // for content that is smaller than its viewport
    for (int axis = 0; axis < 2; ++axis)
        if (float hidden = lower[axis] + upper[axis]; hidden > 0) distance[axis] = lower[axis] - position[axis] * hidden;
    speed_ = Vector2(0);
    MoveBy(distance);
}

Vector2 ScrollView::GapToClose(Vector2 moved) const
{
    auto [lower, upper] = Overlaps();
    lower -= moved;
    upper += moved;
    Vector2 gap(0);
    for (int axis = 0; axis < 2; ++axis) {
        bool isSmaller = lower[axis] + upper[axis] <= 0;  // then it stays at its start: at the top, or at the left
        if (isSmaller) gap[axis] = axis == 1 ? -upper[axis] : lower[axis];
        else gap[axis] = std::min(lower[axis], 0.0f) - std::min(upper[axis], 0.0f);
    }
    return gap;
}

void ScrollView::MoveBy(Vector2 distance)
{
    distance *= Vector2(horizontal, vertical);
    if (distance != Vector2(0)) content->MoveBy(distance);
}

void ScrollView::OnUpdate()
{
    if (!Viewport()) return;
    auto size = Viewport()->Size();
    if (std::exchange(viewSize_, size) != size) MoveBy(GapToClose());  // at once: the gap may fill the whole viewport
    float seconds = Clock::Current().UnscaledDelta();
    if (!fingers_.empty()) {  // a resting finger slows it to a stop
        auto speed = std::exchange(dragged_, Vector2(0)) / std::max(seconds, 1e-3f);
        speed_ += (speed - speed_) * (1 - std::exp(-20 * seconds));
        return;
    }
    constexpr float longestStep = 1.0f / 240;  // so that it moves in the same way at any frame rate
    Vector2 way(0);
    for (float step; seconds > 0; seconds -= step) {
        way += Glide(way, step = std::min(seconds, longestStep));
        if (speed_ == Vector2(0)) break;  // it has come to rest
    }
    MoveBy(way);
}

// Slows down or, beyond its end, swings back like a weight on a damped spring. Returns how far it moves.
Vector2 ScrollView::Glide(Vector2 moved, float seconds)
{
    auto gap = GapToClose(moved) * Vector2(horizontal, vertical);
    float speed = glm::length(speed_), distance = glm::length(gap);
    if (distance > 0 ? distance < 0.5f && speed < slowest : speed < 5) {  // nobody sees the rest of its way
        speed_ = Vector2(0);
        return gap;
    }
    for (int axis = 0; axis < 2; ++axis) {
        float pull = gap[axis] == 0 ? -friction * speed_[axis] : springRate * (springRate * gap[axis] - 2 * speed_[axis]);
        speed_[axis] += pull * seconds;
    }
    return speed_ * seconds;
}

bool ScrollView::CatchPointer()
{
    bool springsBack = Viewport() && glm::dot(speed_, GapToClose()) > 0;  // players tap without waiting for its end
    bool wasMoving = glm::length(speed_) > slowest;
    speed_ = Vector2(0);
    return wasMoving && !springsBack;
}

void ScrollView::OnDragBegin(const PointerEvent& event)
{
    fingers_.push_back(event.pointer);
    speed_ = dragged_ = Vector2(0);
}

void ScrollView::OnDrag(const PointerEvent& event)
{
    if (!Viewport() || !IsActive() || event.pointer != fingers_.back()) return;  // it may be disabled or hidden during the drag
    auto distance = Viewport()->FromScreen(event.position) - Viewport()->FromScreen(event.position - event.movement);
    // Takes off the resistance, moves with the finger, and applies it again: so the content returns when the finger does.
    distance -= GapToClose() * (1 / resistance - 1);
    distance += GapToClose(distance) * (1 - resistance);
    distance *= Vector2(horizontal, vertical);  // otherwise it would gain speed where it can't move, and the next tap would only stop it
    MoveBy(distance);
    dragged_ += distance;
}

void ScrollView::OnDragEnd(const PointerEvent& event) { std::erase(fingers_, event.pointer); }

void ScrollView::OnWheel(Vector2 notches)
{
    if (!Viewport()) return;
    speed_ = Vector2(0);
    MoveBy(-notches * wheelStep);
    MoveBy(GapToClose());
}

}  // namespace Engine
