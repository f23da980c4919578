// Makes its object as large as its content wants: a text, or a layout with its children.
#pragma once
#include "engine/canvas/layout/layout_part.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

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

}  // namespace Engine
