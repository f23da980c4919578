// Everything on its object and below is one surface, drawn in the order of the tree. A canvas below another one is a part of it; it may
// ask for a place of its own in the drawing order.
#pragma once
#include "engine/canvas/canvas_scaler.h"
#include "engine/canvas/drawing/canvas_sheet.h"
#include "engine/canvas/rect_transform.h"
#include "engine/graphics/camera.h"

namespace Engine {

// Right on the screen; filling the view of a camera, at some distance from it; or standing in the world.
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
    Camera* GetCamera() const;  // none: it is an overlay, or there is no camera
    void SetCamera(Camera& shownBy, float distance);

    float Scale() const { return scale_; }  // pixels for each unit
    void FitScreen();                       // a root canvas is as large as the screen
    Vector2 ToCanvas(Vector2 screenPoint) const;
    Matrix4 ToClip() const;  // from the world, for drawing

    void DrawingChanged() { isCurrent_ = false; }
    void Compose();  // brings its sheet, and those of the canvases below, up to date; does nothing as long as nothing has changed
    CanvasSheet& Sheet() { return sheet_; }

    void OnAdded() override { RectTransform::Of(GetObject()).canvas = this; }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Fit(const Camera& shownBy, Vector2 screen);

    RenderMode renderMode = RenderMode::Overlay;
    int sortingOrder = 0;
    bool overrideSorting = false;
    Handle<Camera> camera;    // else the main one
    float planeDistance = 1;  // from the camera

    float scale_ = 1;
    bool isCurrent_ = false;
    int atlasEdition_ = 0;
    CanvasSheet sheet_;

public:
    FIELDS(Canvas, renderMode, sortingOrder, overrideSorting, camera, planeDistance)
};

}  // namespace Engine
