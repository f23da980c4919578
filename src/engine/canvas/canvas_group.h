// Settings for everything on its object and below. Nested groups combine: alphas are multiplied, and no inner group allows what an outer
// one forbids.
#pragma once
#include "engine/canvas/rect_transform.h"

namespace Engine {

class CanvasGroup final : public Component {
public:
    float Alpha() const { return alpha; }
    void SetAlpha(float value);
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool value) { interactable = value; }  // whether buttons and other controls react
    bool BlocksTouches() const { return blocksTouches; }
    void SetBlocksTouches(bool value) { blocksTouches = value; }  // if false, touches pass through

    void OnAdded() override { RectTransform::Of(GetObject()).group = this; }
    void OnFieldsWritten() override { GetTransform().Rect()->DrawingChanged(); }
    void OnEnabled() override { GetTransform().Rect()->DrawingChanged(); }
    void OnDisabled() override { GetTransform().Rect()->DrawingChanged(); }

private:
    float alpha = 1;
    bool interactable = true;
    bool blocksTouches = true;

public:
    FIELDS(CanvasGroup, alpha, interactable, blocksTouches)
};

// Whether the groups around an object let its controls react.
bool AllowsInteraction(const RectTransform& rect);

}  // namespace Engine
