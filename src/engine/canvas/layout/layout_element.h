// Says how an object takes part in its parent's layout, over what its picture or text would want. -1: unset.
#pragma once
#include "engine/canvas/layout/layout_part.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

class LayoutElement final : public Component, public ILayoutPart {
public:
    void SetIgnoresLayout(bool ignores);
    void SetPreferred(Axis axis, float size);

    LayoutSizes WantedSizes(Axis axis) override
    {
        return axis == Axis::Horizontal ? LayoutSizes{minWidth, preferredWidth, flexibleWidth}
                                        : LayoutSizes{minHeight, preferredHeight, flexibleHeight};
    }
    int Priority() const override { return 1; }
    bool IgnoresLayout() const override { return ignoreLayout; }
    void OnAdded() override { RectTransform::Of(GetObject()); }
    void OnFieldsWritten() override { GetTransform().Rect()->LayoutChanged(); }

private:
    bool ignoreLayout = false;
    float minWidth = unset, preferredWidth = unset, flexibleWidth = unset;
    float minHeight = unset, preferredHeight = unset, flexibleHeight = unset;

public:
    FIELDS(LayoutElement, ignoreLayout, minWidth, preferredWidth, flexibleWidth, minHeight, preferredHeight, flexibleHeight)
};

// Makes its object as large as what stands on it wants: a text, or a layout with its children.
class SizeFitter final : public Component, public ILayoutPart {
public:
    void Fit(Axis axis) override;
    void OnAdded() override { RectTransform::Of(GetObject()).arrangesItself = true; }
    void OnFieldsWritten() override { GetTransform().Rect()->LayoutChanged(); }
    void OnEnabled() override { GetTransform().Rect()->LayoutChanged(); }

private:
    bool width = false;
    bool height = false;

public:
    FIELDS(SizeFitter, width, height)
};

// Makes its object grow or shrink as a whole until what stands on it fills the room: few things are shown larger than many.
class ScaleFitter final : public Component, public ILayoutPart {
public:
    void Fit(Axis axis) override;
    void OnAdded() override { RectTransform::Of(GetObject()).arrangesItself = true; }
    void OnFieldsWritten() override { GetTransform().Rect()->LayoutChanged(); }

private:
    Vector2 room{100};
    float largest = 1;  // it grows no further

public:
    FIELDS(ScaleFitter, room, largest)
};

}  // namespace Engine
