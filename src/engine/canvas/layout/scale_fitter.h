// Makes its object grow or shrink as a whole until what stands on it fills the room: few things are shown larger than many.
#pragma once
#include "engine/canvas/layout/layout_part.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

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
