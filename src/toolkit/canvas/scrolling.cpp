/*
 * Turns an item's place in a scroll view into a normalized vertical position and moves the view
 * there, at once or over time. DepthOf measures how deep the item lies, PositionFor converts that,
 * and SetPosition applies it with the horizontal position unchanged. Without a viewport the view
 * stays as it is.
 */
#include "toolkit/canvas/scrolling.h"

#include "toolkit/animation/tween_task.h"
#include "toolkit/waits/task_waits.h"

#include <algorithm>

namespace Tarnwick::inline Utilities {

using Engine::RectTransform;
using Engine::ScrollView;

namespace {
// How far the height `y`, in the rectangle's own space, lies below the upper edge of the content.
float DepthOf(const ScrollView& scroll, const RectTransform& rect, float y)
{
    auto& content = *scroll.Content();
    // Going through world space brings both heights into the content's own space, whatever lies
    // between item and content.
    return content.Area().Top() - content.GetTransform().ToLocal(rect.GetTransform().ToWorld({0, y, 0})).y;
}

float VisibleHeight(const ScrollView& scroll) { return scroll.Viewport()->Size().y; }

// The normalized position at which the visible part begins at this depth.
float PositionFor(const ScrollView& scroll, float depth)
{
    float hidden = scroll.Content()->Size().y - VisibleHeight(scroll);
    // With content 1000 high and 400 visible, 600 are hidden: depth 150 gives 0.75, and depth 900
    // is clamped to 0, the bottom. Content that fits stays at 1, which also avoids dividing by
    // zero.
    return hidden > 0 ? 1 - std::clamp(depth / hidden, 0.0f, 1.0f) : 1;
}

void SetPosition(ScrollView& scroll, float position) { scroll.SetNormalizedPosition({scroll.NormalizedPosition().x, position}); }

float PositionOf(const ScrollView& scroll, const RectTransform& item, float topOffset)
{
    return PositionFor(scroll, DepthOf(scroll, item, item.Area().Top()) - topOffset);
}
}  // namespace

void SetScrollTo(ScrollView& scroll, const RectTransform& item, float topOffset)
{
    if (scroll.Viewport()) SetPosition(scroll, PositionOf(scroll, item, topOffset));
}

Engine::Task<> SetScrollToAsync(ScrollView& scroll, const RectTransform& item, float seconds, Engine::CancellationToken token,
                                float topOffset)
{
    if (!scroll.Viewport()) co_return;
    // Both ends are fixed before the tween starts, so a later change of layout doesn't move the
    // target.
    float from = scroll.NormalizedPosition().y, to = PositionOf(scroll, item, topOffset);
    auto move = [&scroll](float position) { SetPosition(scroll, position); };
    co_await GetTask(TweenValue(scroll, from, to, seconds, move).With(Engine::Easing::InOutSine), token);
}

void SetScrollToMiddle(ScrollView& scroll, const RectTransform& item)
{
    if (!scroll.Viewport()) return;
    SetPosition(scroll, PositionFor(scroll, DepthOf(scroll, item, item.Area().Center().y) - VisibleHeight(scroll) / 2));
}

Engine::Task<> SetScrollToMiddleAsync(ScrollView& scroll, Engine::Handle<RectTransform> item, Engine::CancellationToken token)
{
    co_await WaitForFrames(2, token);
    // The handle is tested after the wait, as the item may have been destroyed in those frames.
    if (item && !token.IsCancelled()) SetScrollToMiddle(scroll, *item);
}

}  // namespace Tarnwick::inline Utilities
