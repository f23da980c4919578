// Keeps its object clear of the screen's notch and rounded corners. The object must be directly below a canvas.
#pragma once
#include "engine/canvas/rect_transform.h"

namespace Engine {

class SafeArea final : public Component {
public:
    void OnAdded() override { RectTransform::Of(GetObject()); }
    void OnEnabled() override { OnUpdate(); }
    void OnUpdate() override;
    FIELDS(SafeArea)
};

}  // namespace Engine
