// A value between two bounds, shown by the length of a bar and the position of a handle. If not interactable, it is a progress bar.
#pragma once
#include "engine/actions/signal.h"
#include "engine/canvas/controls/control.h"
#include "engine/canvas/graphics/image.h"

namespace Engine {

class Slider final : public Control, public IDragTarget {
public:
    float Value() const { return value; }
    float Maximum() const { return maximum; }
    void SetValue(float wanted);  // clamped to the bounds; notifies the listeners of a change
    void SetMaximum(float wanted);
    Signal<float> changed;

    void OnPointerDown(const PointerEvent& event) override { Follow(event); }
    void OnDrag(const PointerEvent& event) override { Follow(event); }
    void OnFieldsWritten() override { Show(); }
    void OnEnabled() override { Show(); }

private:
    void Follow(const PointerEvent& event);
    void Show();

    float value = 0;
    float minimum = 0;
    float maximum = 1;
    bool wholeNumbers = false;
    Handle<RectTransform> fill;    // its right edge moves
    Handle<RectTransform> handle;  // its anchor moves
    Handle<Image> picture;         // filled up to the value: for rings, and for bars that don't fill from the left

public:
    FIELDS_OF(Control, Slider, value, minimum, maximum, wholeNumbers, fill, handle, picture)
};

}  // namespace Engine
