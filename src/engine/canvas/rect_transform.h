// The rectangle of an object on a canvas, anchored to its parent's rectangle. It determines the object's position.
//
// The anchors are points of the parent's rectangle, from (0, 0) at the lower left to (1, 1) at the upper right; the rectangle's lower left
// corner keeps its distance from the first and its upper right corner from the second. The pivot is the rectangle's own point that is
// positioned and about which it turns and scales. Initially, a rectangle fills its parent. Changes can be read immediately, even on
// inactive objects.
#pragma once
#include "engine/canvas/axis.h"
#include "engine/objects/object.h"
#include "engine/values/rect.h"

#include <array>

namespace Engine {

class Canvas;
class CanvasGroup;
class Graphic;
class Mask;

class RectTransform final : public Component {
public:
    static RectTransform& Of(Object& object);  // adds one if there is none
    RectTransform* Above() const;              // the parent's, or null
    Canvas* RootCanvas() const;                // the outermost one that it is on, or null

    const Rect& Area() const;  // in its own space, whose origin is the pivot
    Vector2 Size() const { return Area().Size(); }

    Vector2 AnchorMin() const { return anchorMin; }
    Vector2 AnchorMax() const { return anchorMax; }
    Vector2 Pivot() const { return pivot; }
    Vector2 AnchoredPosition() const { return anchoredPosition; }  // of the pivot, relative to its place between the anchors
    Vector2 SizeDelta() const { return sizeDelta; }                // the size minus the distance between the anchors
    Vector2 OffsetMin() const { return anchoredPosition - sizeDelta * pivot; }
    Vector2 OffsetMax() const { return anchoredPosition + sizeDelta * (Vector2(1) - pivot); }

    void SetAnchors(Vector2 min, Vector2 max);  // keeps the anchored position and the size delta
    void SetPivot(Vector2 point) { Set(pivot, point); }
    void SetAnchoredPosition(Vector2 position) { Set(anchoredPosition, position); }
    void SetSizeDelta(Vector2 delta);
    void SetOffsets(Vector2 min, Vector2 max);
    void SetSize(Vector2 size);  // keeps the anchors
    void SetSize(Axis axis, float size);
    void Fill(Vector2 lowerMargin = Vector2(0), Vector2 upperMargin = Vector2(0));  // the whole parent
    void MoveBy(Vector2 distance) { SetAnchoredPosition(anchoredPosition + distance); }

    std::array<Vector3, 4> WorldCorners() const;  // bottom left, top left, top right, bottom right
    Vector2 FromScreen(Vector2 pixel) const;      // into its own space
    bool Contains(Vector2 pixel) const { return Area().Contains(FromScreen(pixel)); }

    // How far its surface is pressed into the canvas: what is drawn moves down by this, the rectangle stays.
    float Sinking() const { return sinking_; }
    void SetSinking(float distance);

    void DrawingChanged();  // something on it or below it looks different
    void LayoutChanged();   // it wants another size, or was added, removed or moved among its siblings
    Vector2 Arrange();      // for the transform; returns the resulting local position

    void OnAdded() override { GetTransform().SetRect(this); }
    void OnEnabled() override;
    void OnFieldsWritten() override { Changed(); }

    // Components of the same object, for walking over a canvas.
    Handle<Canvas> canvas;
    Handle<CanvasGroup> group;
    Handle<Graphic> graphic;
    Handle<Mask> mask;
    bool arrangesItself = false;  // a layout places its children or gives it its size

private:
    template <class T> void Set(T& field, T value)
    {
        if (field == value) return;
        field = value;
        Changed();
    }
    void Changed();

    Vector2 anchorMin{0};
    Vector2 anchorMax{1};
    Vector2 pivot{0.5f};
    Vector2 anchoredPosition{0};
    Vector2 sizeDelta{0};
    Rect area_;
    float sinking_ = 0;

public:
    FIELDS(RectTransform, anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta)
};

}  // namespace Engine
