// Lets the player scroll content that is larger than its viewport, which is the content's parent. The content keeps moving when flung and
// springs back at its ends.
#pragma once
#include "engine/canvas/pointers/pointer_event.h"
#include "engine/canvas/rect_transform.h"

#include <vector>

namespace Engine {

class ScrollView final : public Component, public IDragTarget, public IWheelTarget {
public:
    RectTransform* Content() const { return content.Get(); }
    void SetContent(RectTransform& rect) { content = rect; }
    RectTransform* Viewport() const { return content ? content->Above() : nullptr; }

    // From (0, 0), where the content's lower left corner is visible, to (1, 1), where its upper right corner is.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    void StopMoving() { speed_ = Vector2(0); }

    void OnAdded() override { RectTransform::Of(GetObject()); }
    void OnUpdate() override;
    void OnDisabled() override { StopMoving(); }
    bool CatchPointer() override;
    void OnDragBegin(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnDragEnd(const PointerEvent& event) override;
    void OnWheel(Vector2 notches) override;

private:
    // How far the content's edges lie beyond the viewport's: a positive overlap is hidden, a negative one leaves a gap.
    struct Overlap {
        Vector2 lower, upper;
    };
    Overlap Overlaps() const;
    Vector2 GapToClose(Vector2 moved = Vector2(0)) const;  // how far the content must move to leave no gap after moving by `moved`
    Vector2 Glide(Vector2 moved, float seconds);
    void MoveBy(Vector2 distance);

    Handle<RectTransform> content;
    bool horizontal = false;
    bool vertical = true;
    float friction = 3;  // rate at which the speed decays, per second

    std::vector<int> fingers_;  // that drag it; it follows the last one
    Vector2 speed_{0};          // canvas units per second
    Vector2 dragged_{0};        // in this frame
    Vector2 viewSize_{0};

public:
    FIELDS(ScrollView, content, horizontal, vertical, friction)
};

}  // namespace Engine
