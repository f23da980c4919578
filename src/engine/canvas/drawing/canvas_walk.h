// Visits the active graphics of a root canvas in drawing order, with the state that they inherit from the objects above.
#pragma once
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvas_group.h"
#include "engine/canvas/graphics/graphic.h"
#include "engine/canvas/mask.h"

namespace Engine {

struct CanvasState {
    Canvas* canvas;           // the innermost one with an order of its own
    const Matrix4& toCanvas;  // from world space
    Rect visible;             // within the root canvas
    float alpha = 1;
    bool blocksTouches = true;
    Vector3 sinking{0};  // of the surfaces above, within the root canvas

    Matrix4 PlaceOf(const Component& component) const
    {
        auto place = toCanvas * component.GetTransform().LocalToWorld();
        place[3] += Vector4(sinking, 0);
        return place;
    }
    void Enter(const RectTransform& rect);
};

// The visitor needs Enter(Canvas&), called for each canvas with an order of its own, and Visit(Graphic&, const CanvasState&).
template <class Visitor> void WalkCanvas(RectTransform& rect, CanvasState state, Visitor& visitor)
{
    state.Enter(rect);
    if (auto* graphic = rect.graphic.Get(); graphic && graphic->IsActive()) visitor.Visit(*graphic, state);
    if (rect.Sinking() > 0) state.sinking -= Vector3(state.PlaceOf(rect)[1]) * rect.Sinking();
    for (auto& child : rect.GetObject().Children()) {
        auto* below = child->GetTransform().Rect();
        if (!below || !child->IsActive()) continue;
        auto* canvas = below->canvas.Get();
        auto inner = state;
        if (canvas && canvas->HasOwnOrder()) {
            if (!canvas->IsActive()) continue;
            inner.canvas = canvas;
            visitor.Enter(*canvas);
        }
        WalkCanvas(*below, inner, visitor);
    }
}
template <class Visitor> void WalkCanvas(Canvas& root, Visitor& visitor)
{
    auto& rect = *root.GetTransform().Rect();
    auto toCanvas = glm::inverse(rect.GetTransform().LocalToWorld());
    visitor.Enter(root);
    WalkCanvas(rect, {&root, toCanvas, rect.Area(), 1, true, Vector3(0)}, visitor);
}

}  // namespace Engine
