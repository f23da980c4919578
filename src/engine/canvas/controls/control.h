// Base of everything that reacts to touches and can be switched off.
#pragma once
#include "engine/canvas/pointers/pointer_event.h"
#include "engine/canvas/rect_transform.h"

namespace Engine {

class Control : public Component, public IPointerTarget {
public:
    bool IsInteractable() const;  // false also while a canvas group above forbids it
    void SetInteractable(bool value) { interactable = value; }
    RectTransform& GetRect() const { return *GetTransform().Rect(); }
    void OnAdded() override { RectTransform::Of(GetObject()); }

private:
    bool interactable = true;

public:
    FIELDS(Control, interactable)
};

}  // namespace Engine
