/*
 * Fits a canvas to the screen or a camera's view and collects the pieces of its graphics on
 * sheets. FitScreen sets the scale, size and place of a root canvas; Compose then uses that scale
 * to choose how sharp the graphics must be. DrawingChanged marks a sheet as outdated, and the next
 * Compose renews it. ToCanvas and ToClip depend on the same choice of camera, where null means
 * that world units are pixels.
 */
#include "engine/canvas/canvas.h"

#include "engine/canvas/canvases.h"
#include "engine/canvas/drawing/canvas_walk.h"
#include "engine/graphics/glyphs.h"
#include "engine/time/clock.h"
#include "engine/window/screen.h"

#include <glm/gtc/matrix_transform.hpp>

#include <cmath>

namespace Engine {

namespace {

struct Composer {
    float pixelsPerUnit;
    Rect area;
    std::int64_t frame;
    bool isScaling = false;  // any graphic

    void Enter(Canvas& canvas) { canvas.Sheet().Clear(area); }
    void Visit(Graphic& graphic, const CanvasState& state)
    {
        // Invisible graphics also don't count as scaling, so they cause no further composition.
        if (state.alpha <= 0) return;
        auto place = state.PlaceOf(graphic);
        Vector3 across(place[0]), up(place[1]);
        // The larger of both axes decides, so a graphic stretched in one direction stays sharp:
        // scales of 2 and 1 give 4. The square saves a root.
        float squaredScale = std::max(glm::dot(across, across), glm::dot(up, up));
        state.canvas->Sheet().Add(graphic.Pieces(pixelsPerUnit * graphic.SharpnessAt(squaredScale, frame)), graphic.Picture(), place,
                                  state.alpha, state.visible);
        isScaling = isScaling || graphic.WasScaledIn(frame);
    }
};

}  // namespace

Canvas& Canvas::Root()
{
    auto* root = this;
    // Goes on to the top instead of stopping at the first canvas, as the last one found is the
    // outermost.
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

void Canvas::SetRenderMode(RenderMode mode)
{
    renderMode = mode;
    FitScreen();
}

Camera* Canvas::GetCamera() const
{
    if (renderMode == RenderMode::Overlay) return nullptr;
    return camera ? camera.Get() : Camera::Main();
}

void Canvas::SetCamera(Camera& shownBy, float distance)
{
    camera = shownBy;
    planeDistance = distance;
    FitScreen();
}

void Canvas::FitScreen()
{
    if (renderMode == RenderMode::World || !IsRoot()) return;
    auto screen = Screen::Current().Size();
    auto* scaler = GetObject().Find<CanvasScaler>();
    scale_ = scaler ? scaler->ScaleFor(screen) : 1;
    auto& rect = *GetTransform().Rect();
    // A screen of 621 pixels in width at scale 0.5 makes the canvas 1242 units wide. Comparing
    // first avoids a new arrangement while nothing changes.
    if (auto size = screen / scale_; rect.Size() != size) {
        rect.SetSize(size);
        Canvases::Current().ArrangeLater(rect);  // whatever fills it changes size, too
    }
    if (auto* shownBy = GetCamera()) return Fit(*shownBy, screen);
    if (auto place = screen * rect.Pivot(); Vector2(GetTransform().Position()) != place) GetTransform().SetPosition(Vector3(place, 0));
    if (Vector3 scale(scale_); GetTransform().LocalScale() != scale) GetTransform().SetLocalScale(scale);
}

void Canvas::Fit(const Camera& shownBy, Vector2 screen)
{
    auto& view = shownBy.GetTransform();
    // Height of the view at the canvas, in world units. A perspective of 90 degrees at distance 1
    // shows 2 units.
    float height = shownBy.projection == Projection::Orthographic ? shownBy.orthographicSize * 2
                                                                  : std::tan(glm::radians(shownBy.fieldOfView) / 2) * planeDistance * 2;
    auto& place = GetTransform();
    Vector3 scale(height / screen.y * scale_);
    auto position = view.Position() + view.Forward() * planeDistance;
    // Opposite quaternions are the same rotation, hence the absolute value.
    bool isThere =
        glm::distance(place.Position(), position) < 1e-4f && std::abs(glm::dot(place.WorldRotation(), view.WorldRotation())) > 0.999999f;
    if (isThere && place.LocalScale() == scale) return;
    place.SetPosition(position);
    place.SetRotation(view.WorldRotation());
    place.SetLocalScale(scale);
}

Vector2 Canvas::ToCanvas(Vector2 screenPoint) const
{
    auto* shownBy = GetCamera();
    if (!shownBy) return GetTransform().ToLocal(Vector3(screenPoint, 0));
    auto ray = shownBy->ScreenToRay(screenPoint);
    auto from = GetTransform().ToLocal(ray.origin), along = GetTransform().ToLocal(ray.origin + ray.direction) - from;
    // Follows the ray to the canvas plane, where z is 0: from a z of -4 with 2 per step, it takes
    // two steps. A ray parallel to the plane never gets there, so its origin is used.
    return along.z == 0 ? Vector2(from) : Vector2(from - along * (from.z / along.z));
}

Matrix4 Canvas::ToClip() const
{
    if (auto* shownBy = GetCamera()) return shownBy->ToClip();
    auto screen = Screen::Current().Size();
    return glm::ortho(0.0f, screen.x, 0.0f, screen.y, -1e4f, 1e4f);
}

void Canvas::Compose()
{
    auto& glyphs = Glyphs::Current().Atlas();
    auto frame = Clock::Current().FrameCount();
    // A graphic that was scaled in an earlier frame forces another composition, even if nothing
    // else has changed; an empty scaledIn_ counts as up to date. A new edition of the glyph atlas
    // also makes the sheet outdated.
    if (isCurrent_ && atlasEdition_ == glyphs.Edition() && scaledIn_.value_or(frame) == frame) return;
    // Set before the walk, so that a change reported during it isn't lost.
    isCurrent_ = true;
    atlasEdition_ = glyphs.Edition();
    Composer composer{scale_, GetTransform().Rect()->Area(), frame};
    WalkCanvas(*this, composer);
    scaledIn_ = composer.isScaling ? std::optional(frame) : std::nullopt;
}

}  // namespace Engine
