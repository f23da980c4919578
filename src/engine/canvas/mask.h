// Clips its object and everything below it to its rectangle.
#pragma once
#include "engine/canvas/rect_transform.h"

namespace Engine {

class Mask final : public Component {
public:
    void OnAdded() override { RectTransform::Of(GetObject()).mask = this; }
    void OnEnabled() override { GetTransform().Rect()->DrawingChanged(); }
    void OnDisabled() override { GetTransform().Rect()->DrawingChanged(); }
    FIELDS(Mask)
};

}  // namespace Engine
