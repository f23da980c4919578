// Settings for everything on its object and below. Groups add up: alphas are multiplied, and what one forbids no inner one allows.
#pragma once
#include "engine/canvas/rect_transform.h"

namespace Engine {

class CanvasGroup final : public Component {
public:
    float Alpha() const { return alpha; }
    void SetAlpha(float value);
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool value) { interactable = value; }  // buttons and other controls react
    bool BlocksTouches() const { return blocksTouches; }
    void SetBlocksTouches(bool value) { blocksTouches = value; }  // otherwise touches pass through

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
