#include "engine/canvas/controls/scroll_view.h"

#include "engine/time/clock.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
constexpr float wheelStep = 160;  // canvas units per notch
constexpr float springRate = 14;  // rate at which a gap closes, per second
constexpr float resistance = 0.4f;
constexpr float slowest = 60;  // units per second; anything slower seems to stand still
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

Vector2 ScrollView::GapToClose() const
{
    auto [lower, upper] = Overlaps();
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
    float seconds = Clock::Current().UnscaledDelta();
    if (isDragged_) {  // a resting finger slows it to a stop
        auto speed = std::exchange(dragged_, Vector2(0)) / std::max(seconds, 1e-3f);
        speed_ += (speed - speed_) * std::min(seconds * 20, 1.0f);
        return;
    }
    auto gap = GapToClose() * Vector2(horizontal, vertical);
    for (int axis = 0; axis < 2; ++axis)
        if (gap[axis] != 0) speed_[axis] = 0;
    speed_ *= std::exp(-friction * seconds);
    if (glm::length(speed_) < 5) speed_ = Vector2(0);
    bool isClosed = glm::length(gap) < 0.5f;
    MoveBy(speed_ * seconds + gap * (isClosed ? 1 : 1 - std::exp(-springRate * seconds)));
}

bool ScrollView::CatchPointer()
{
    bool wasMoving = glm::length(speed_) > slowest;
    speed_ = Vector2(0);
    return wasMoving;
}

void ScrollView::OnDragBegin(const PointerEvent&)
{
    isDragged_ = true;
    speed_ = Vector2(0);
}

void ScrollView::OnDrag(const PointerEvent& event)
{
    if (!Viewport() || !IsEnabled()) return;  // it may be disabled while the finger drags it
    auto distance = Viewport()->FromScreen(event.position) - Viewport()->FromScreen(event.position - event.movement);
    distance *= Vector2(horizontal, vertical);  // otherwise it would gain speed where it can't move, and the next tap would only stop it
    auto gap = GapToClose();
    for (int axis = 0; axis < 2; ++axis)
        if (gap[axis] * distance[axis] < 0) distance[axis] *= resistance;  // pulled away from its end
    MoveBy(distance);
    dragged_ += distance;
}

void ScrollView::OnDragEnd(const PointerEvent&) { isDragged_ = false; }

void ScrollView::OnWheel(Vector2 notches)
{
    if (!Viewport()) return;
    speed_ = Vector2(0);
    MoveBy(-notches * wheelStep);
    MoveBy(GapToClose());
}

}  // namespace Engine
