// Draws everything on its object and below as one surface, in the order of the tree. A canvas below another one is part of it, but may have
// its own place in the drawing order.
#pragma once
#include "engine/canvas/canvas_scaler.h"
#include "engine/canvas/drawing/canvas_sheet.h"
#include "engine/canvas/rect_transform.h"
#include "engine/graphics/camera.h"

#include <cstdint>
#include <optional>

namespace Engine {

// Directly on the screen; filling a camera's view, at some distance from it; or standing in the world.
enum class RenderMode { Overlay, Camera, World };
ENUMERATORS(RenderMode, Overlay, Camera, World)

class Canvas final : public Component {
public:
    Canvas& Root();  // the outermost one
    bool IsRoot() const { return &const_cast<Canvas*>(this)->Root() == this; }
    int SortingOrder() const { return sortingOrder; }
    void SetSortingOrder(int order) { sortingOrder = order; }
    bool HasOwnOrder() const { return overrideSorting || IsRoot(); }
    void SetOverrideSorting(bool overrides);
    RenderMode GetRenderMode() const { return renderMode; }
    void SetRenderMode(RenderMode mode);
    Camera* GetCamera() const;  // null if it is an overlay or there is no camera
    void SetCamera(Camera& shownBy, float distance);

    float Scale() const { return scale_; }  // pixels per unit
    void FitScreen();                       // makes a root canvas as large as the screen
    Vector2 ToCanvas(Vector2 screenPoint) const;
    Matrix4 ToClip() const;  // from world space, for drawing

    void DrawingChanged() { isCurrent_ = false; }
    void Compose();  // updates its sheet and those of the canvases below, if anything has changed
    CanvasSheet& Sheet() { return sheet_; }

    void OnAdded() override { RectTransform::Of(GetObject()).canvas = this; }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Fit(const Camera& shownBy, Vector2 screen);

    RenderMode renderMode = RenderMode::Overlay;
    int sortingOrder = 0;
    bool overrideSorting = false;
    Handle<Camera> camera;    // empty: the main camera
    float planeDistance = 1;  // from the camera

    float scale_ = 1;
    bool isCurrent_ = false;
    int atlasEdition_ = 0;
    std::optional<std::int64_t> scaledIn_;  // frame, if a graphic may have to be sharper in the next one
    CanvasSheet sheet_;

public:
    FIELDS(Canvas, renderMode, sortingOrder, overrideSorting, camera, planeDistance)
};

}  // namespace Engine
