// Automatic layout, in a fixed order: all widths are measured, children first; then widths are set, parents first; then the same for
// heights, which may depend on the widths.
#pragma once
#include "engine/canvas/axis.h"

namespace Engine {

class RectTransform;

inline constexpr float unset = -1;

struct LayoutSizes {
    float minimum = unset;
    float preferred = unset;
    float flexible = unset;  // its share of the remaining room
};

// Implemented by components.
struct ILayoutPart {
    virtual ~ILayoutPart() = default;
    virtual void MeasureChildren(Axis) {}  // called once its children have been measured
    virtual LayoutSizes WantedSizes(Axis) { return {}; }
    virtual int Priority() const { return 0; }            // sizes from a higher one override the others
    virtual bool IgnoresLayout() const { return false; }  // its parent leaves it where it is
    virtual void Fit(Axis) {}                             // sets its own size
    virtual void PlaceChildren(Axis) {}                   // sets its children's places and sizes
};

// The combined wishes of all parts on the object.
LayoutSizes WantedSizes(const RectTransform& rect, Axis axis);
bool IgnoresLayout(const RectTransform& rect);

// Lays out everything below it immediately, even on an inactive object. Otherwise, changes take effect at the end of the frame.
void ArrangeNow(RectTransform& top);

}  // namespace Engine
