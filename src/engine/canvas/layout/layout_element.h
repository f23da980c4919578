// Says how an object takes part in its parent's layout, overriding what its image or text wants. -1: unset.
#pragma once
#include "engine/canvas/layout/layout_part.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

// Its fields are only wishes: the parent's layout reads them through the combined WantedSizes, and
// this component never resizes the object itself.
class LayoutElement final : public Component, public ILayoutPart {
public:
    void SetIgnoresLayout(bool ignores);

    LayoutSizes WantedSizes(Axis axis) override
    {
        return axis == Axis::Horizontal ? LayoutSizes{minWidth, preferredWidth, flexibleWidth}
                                        : LayoutSizes{minHeight, preferredHeight, flexibleHeight};
    }
    // Above the default of 0, so a size set here replaces that of a text on the same object, while
    // an unset one leaves it alone.
    int Priority() const override { return 1; }
    bool IgnoresLayout() const override { return ignoreLayout; }
    // The other methods use Rect() without a check, so the object needs one from the start.
    void OnAdded() override { RectTransform::Of(GetObject()); }
    void OnFieldsWritten() override { GetTransform().Rect()->LayoutChanged(); }

private:
    bool ignoreLayout = false;
    float minWidth = unset, preferredWidth = unset, flexibleWidth = unset;
    float minHeight = unset, preferredHeight = unset, flexibleHeight = unset;

public:
    FIELDS(LayoutElement, ignoreLayout, minWidth, preferredWidth, flexibleWidth, minHeight, preferredHeight, flexibleHeight)
};

}  // namespace Engine
