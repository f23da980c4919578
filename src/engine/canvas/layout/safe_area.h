// Keeps its object where neither a notch nor a rounded corner covers the screen. It stands right below a canvas.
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
