// Scales its object as a whole until its content fills the room: a few things are shown larger than many.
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
    float largest = 1;  // limits the scale

public:
    FIELDS(ScaleFitter, room, largest)
};

}  // namespace Engine
