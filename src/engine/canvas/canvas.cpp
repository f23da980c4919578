#include "engine/canvas/canvas.h"

#include "engine/canvas/canvases.h"
#include "engine/canvas/drawing/canvas_walk.h"
#include "engine/window/screen.h"

namespace Engine {

namespace {

struct Composer {
    float pixelsPerUnit;

    void Enter(Canvas& canvas) { canvas.Sheet().Clear(); }
    void Visit(Graphic& graphic, const CanvasState& state)
    {
        if (state.alpha <= 0) return;
        state.canvas->Sheet().Add(graphic.Pieces(pixelsPerUnit), graphic.Picture(), state.PlaceOf(graphic), state.alpha, state.visible);
    }
};

}  // namespace

Canvas& Canvas::Root()
{
    auto* root = this;
    for (auto* object = GetObject().Parent(); object; object = object->Parent())
        if (auto* rect = object->GetTransform().Rect(); rect && rect->canvas) root = rect->canvas.Get();
    return *root;
}

void Canvas::SetOverrideSorting(bool overrides)
{
    overrideSorting = overrides;
    GetTransform().Rect()->DrawingChanged();
}

void Canvas::OnEnabled()
{
    Canvases::Current().Add(*this);
    FitScreen();
    GetTransform().Rect()->DrawingChanged();
}
void Canvas::OnDisabled()
{
    Canvases::Current().Remove(*this);
    GetTransform().Rect()->DrawingChanged();
}

void Canvas::FitScreen()
{
    if (renderMode == RenderMode::World || !IsRoot()) return;
    auto screen = Screen::Current().Size();
    auto* scaler = GetObject().Find<CanvasScaler>();
    scale_ = scaler ? scaler->ScaleFor(screen) : 1;
    auto& rect = *GetTransform().Rect();
    if (auto size = screen / scale_; rect.SizeDelta() != size) rect.SetSizeDelta(size);
    if (auto place = screen * rect.Pivot(); rect.AnchoredPosition() != place) rect.SetAnchoredPosition(place);
    if (Vector3 scale(scale_, scale_, scale_); GetTransform().LocalScale() != scale) GetTransform().SetLocalScale(scale);
}

Vector2 Canvas::ToCanvas(Vector2 screenPoint) const { return GetTransform().ToLocal(Vector3(screenPoint, 0)); }

void Canvas::Compose()
{
    auto& glyphs = Canvases::Current().Glyphs();
    for (int i = 0; i < 2 && (!isCurrent_ || atlasEdition_ != glyphs.Edition()); ++i) {  // again when the glyphs had to move
        isCurrent_ = true;
        atlasEdition_ = glyphs.Edition();
        Composer composer{scale_};
        WalkCanvas(*this, composer);
    }
}

}  // namespace Engine
