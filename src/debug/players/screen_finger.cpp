/*
 * Plays a finger by reporting pointer 0 to the engine's input over several frames, with coroutines
 * that wait in between. What the canvas reports at the middle of an object decides whether a tap
 * would arrive and how far a list should move. DragIntoView measures again for each drag, because
 * the item may move or vanish meanwhile.
 */
#include "debug/players/screen_finger.h"

#include "engine/canvas/canvases.h"
#include "engine/canvas/graphics/graphic.h"
#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/flows/waits.h"
#include "engine/window/input.h"

#include <algorithm>

namespace Tarnwick::Pellaro {

using Engine::Object;
using Engine::Task;
using Engine::Vector2;

namespace {
constexpr double tapDuration = 0.08, pauseAfterTap = 0.4;  // seconds
constexpr int framesOfDrag = 12, mostDrags = 60;
constexpr float leastDrag = 3 * Engine::CanvasPointers::dragDistance;  // pixels; a shorter one would be a tap

std::pair<Vector2, Vector2> CornersOf(const Engine::RectTransform& rect)
{
    auto corners = rect.WorldCorners();
    return {Vector2(corners[0]), Vector2(corners[2])};
}

// How far the item must move up to be well in view. If something covers it, it moves near the middle.
float WayIntoView(const Engine::ScrollView& list, const Object& item)
{
    auto [lower, upper] = CornersOf(*list.Viewport());
    auto middle = MiddleOf(item).y;
    // With a viewport from 0 to 1000, an item that can be tapped may lie between 150 and 850, so
    // one at 50 has to move up by 100. If it is covered, the range shrinks to 400 to 600 and the
    // same item moves by 350.
    auto margin = (upper.y - lower.y) * (CanTap(item) ? 0.15f : 0.4f);
    return std::clamp(middle, lower.y + margin, upper.y - margin) - middle;
}
}  // namespace

Vector2 MiddleOf(const Object& shown)
{
    auto [lower, upper] = CornersOf(*shown.GetTransform().Rect());
    return (lower + upper) * 0.5f;
}

bool CanTap(const Object& button)
{
    auto hits = Engine::Canvases::Current().HitsAt(MiddleOf(button));
    if (hits.empty()) return false;
    // A label or picture inside the button may be hit first, so the pointer targets above both
    // objects are compared, not the objects.
    auto* target = hits.front().graphic->GetObject().FindAbove<Engine::IPointerTarget>();
    return target && target == button.FindAbove<Engine::IPointerTarget>();
}

Engine::ScrollView* ScreenFinger::ListThatHides(const Object& item)
{
    auto* list = item.FindAbove<Engine::ScrollView>();
    return list && list->Viewport() && std::abs(WayIntoView(*list, item)) > leastDrag ? list : nullptr;
}

Task<> ScreenFinger::Tap(Vector2 place)
{
    auto& input = Engine::Input::Current();
    input.Report(0, place, true);
    co_await Engine::Delay(tapDuration);
    input.Report(0, place, false);
    co_await Engine::Delay(pauseAfterTap);
}

Task<> ScreenFinger::DragIntoView(Engine::Handle<Object> item)
{
    // Frames pass during a drag, so the handle is checked again before the next round.
    for (int drags = 0; item && item->IsActive() && drags < mostDrags; ++drags) {
        auto* list = ListThatHides(*item);
        if (!list) break;
        auto [lower, upper] = CornersOf(*list->Viewport());
        // The drag starts at the centre and covers at most 35% of the height, which keeps the
        // finger within the viewport. Longer ways take several rounds.
        float reach = (upper.y - lower.y) * 0.35f, before = MiddleOf(*item).y;
        co_await Drag((lower + upper) * 0.5f, {0, std::clamp(WayIntoView(*list, *item), -reach, reach)});
        if (item && std::abs(MiddleOf(*item).y - before) < 1) break;  // the list has reached its end
    }
}

// The finger rests before it lifts, so that the list does not scroll on.
Task<> ScreenFinger::Drag(Vector2 from, Vector2 way)
{
    auto& input = Engine::Input::Current();
    for (int frame = 0; frame <= framesOfDrag; ++frame) {
        input.Report(0, from + way * (static_cast<float>(frame) / framesOfDrag), true);
        co_await Engine::NextFrame{};
    }
    co_await Engine::Delay(tapDuration);
    input.Report(0, from + way, false);
    co_await Engine::Delay(tapDuration);
}

}  // namespace Tarnwick::Pellaro
