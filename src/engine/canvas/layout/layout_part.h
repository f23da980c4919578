// Automatic layout. What takes part in it is asked in a fixed order: all widths are measured, children first; then widths are set, parents
// first; then the same for heights, which may depend on the widths.
#pragma once
#include "engine/canvas/axis.h"

namespace Engine {

class RectTransform;

inline constexpr float unset = -1;

struct LayoutSizes {
    float minimum = unset;
    float preferred = unset;
    float flexible = unset;  // its share of the room that is left over
};

// Implemented by components.
struct ILayoutPart {
    virtual ~ILayoutPart() = default;
    virtual void MeasureChildren(Axis) {}  // its children have been measured
    virtual LayoutSizes WantedSizes(Axis) { return {}; }
    virtual int Priority() const { return 0; }            // a size from a higher one counts alone
    virtual bool IgnoresLayout() const { return false; }  // its parent leaves it where it is
    virtual void Fit(Axis) {}                             // sets its own size
    virtual void PlaceChildren(Axis) {}                   // sets its children's places and sizes
};

// What all parts on the object want together.
LayoutSizes WantedSizes(const RectTransform& rect, Axis axis);
bool IgnoresLayout(const RectTransform& rect);

// Lays out everything below it at once, also on inactive objects. Otherwise a change is followed at the end of the frame.
void ArrangeNow(RectTransform& top);

}  // namespace Engine
