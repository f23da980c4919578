/*
 * Runs the layout over a tree of rectangles and combines what the parts on one object want. For
 * each axis, sizes are gathered from the leaves upwards and then handed out from the top
 * downwards. Disabled components and inactive children are skipped, but the top itself isn't
 * checked.
 */
#include "engine/canvas/layout/layout_part.h"

#include "engine/canvas/canvases.h"

#include <algorithm>

namespace Engine {

namespace {

template <class Visit> void ForEachPart(const RectTransform& rect, Visit&& visit)
{
    for (auto& component : rect.GetObject().Components())
        if (auto* part = component->IsEnabled() ? dynamic_cast<ILayoutPart*>(component.get()) : nullptr) visit(*part);
}

template <class Visit> void ForEachChild(const RectTransform& rect, Visit&& visit)
{
    for (auto& child : rect.GetObject().Children())
        if (auto* below = child->GetTransform().Rect(); below && child->IsActiveSelf()) visit(*below);
}

void Measure(const RectTransform& rect, Axis axis)
{
    // This includes children that ignore the layout, since their own content still needs one.
    ForEachChild(rect, [axis](auto& child) { Measure(child, axis); });
    ForEachPart(rect, [axis](auto& part) { part.MeasureChildren(axis); });
}

void Place(const RectTransform& rect, Axis axis)
{
    // All parts set the object's own size before any of them divides it among the children.
    ForEachPart(rect, [axis](auto& part) { part.Fit(axis); });
    ForEachPart(rect, [axis](auto& part) { part.PlaceChildren(axis); });
    ForEachChild(rect, [axis](auto& child) { Place(child, axis); });
}

}  // namespace

LayoutSizes WantedSizes(const RectTransform& rect, Axis axis)
{
    LayoutSizes wanted;
    int priorities[3] = {0, 0, 0};
    ForEachPart(rect, [&](ILayoutPart& part) {
        auto sizes = part.WantedSizes(axis);
        auto take = [&](float& size, float offered, int& priority) {
            // Each of the three sizes has its own priority, so the order of components doesn't
            // matter: a preferred 200 at priority 0 and 120 at priority 1 give 120 either way.
            // Negative offers count as unset, and at equal priority the larger one wins.
            if (offered < 0 || (size >= 0 && part.Priority() < priority)) return;
            size = size >= 0 && part.Priority() == priority ? std::max(size, offered) : offered;
            priority = part.Priority();
        };
        take(wanted.minimum, sizes.minimum, priorities[0]);
        take(wanted.preferred, sizes.preferred, priorities[1]);
        take(wanted.flexible, sizes.flexible, priorities[2]);
    });
    return wanted;
}

bool IgnoresLayout(const RectTransform& rect)
{
    bool ignores = false;
    ForEachPart(rect, [&](ILayoutPart& part) { ignores |= part.IgnoresLayout(); });
    return ignores;
}

void ArrangeNow(RectTransform& top)
{
    auto pause = Canvases::Current().PauseArranging();  // changes made here must not request another layout
    // The horizontal pass must be complete before the vertical one, as wrapped texts and grids
    // derive their heights from the final widths.
    for (auto axis : {Axis::Horizontal, Axis::Vertical}) {
        Measure(top, axis);
        Place(top, axis);
    }
}

}  // namespace Engine
