#include "engine/canvas/graphics/portrait.h"

#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/window/screen.h"

#include <cmath>
#include <utility>

namespace Engine {

namespace {
// Without a target size of its own, the camera would draw on the screen.
void LetDraw(Camera& camera) { camera.SetEnabled(camera.ownTargetSize.x > 0); }
}  // namespace

void Portrait::SetCamera(Camera& shown)
{
    camera = shown;
    FitCamera();
    ShapeChanged();
}

std::shared_ptr<const Texture> Portrait::Picture() const
{
    if (!camera || !camera->target) return nullptr;
    return {camera->target, &camera->target->Content()};
}

void Portrait::OnEnabled()
{
    Graphic::OnEnabled();
    if (camera) LetDraw(*camera);  // now, since this may happen after the late updates
}

// While it is hidden, its camera doesn't draw and takes no memory on the graphics card.
void Portrait::OnDisabled()
{
    Graphic::OnDisabled();
    shown_ = nullptr;
    if (!camera) return;
    camera->SetEnabled(false);
    camera->target = nullptr;
}

void Portrait::OnLateUpdate()
{
    FitCamera();
    if (Picture() != shown_) ShapeChanged();  // also if its camera is gone
}

void Portrait::FitCamera()
{
    auto* canvas = GetRect().RootCanvas();
    if (!camera || !canvas) return;
    auto scale = GetTransform().WorldScale() / canvas->GetTransform().WorldScale() * canvas->Scale() * Screen::Current().DrawnPixels();
    auto pixels = glm::round(GetRect().Size() * Vector2(scale));
    bool isSeen = pixels.x >= 1 && pixels.y >= 1;
    if (isSeen && !IsOnTheWay(pixels)) {
        bool isLargest = camera->ownTargetSize == pixels_ || pixels.x > camera->ownTargetSize.x;  // among the camera's portraits
        pixels_ = pixels;
        if (isLargest) camera->ownTargetSize = pixels;
    }
    LetDraw(*camera);  // another portrait of it may have disabled it
}

// While a popup grows, it needs no new target in each frame, as long as the current one is about as large.
bool Portrait::IsOnTheWay(Vector2 pixels)
{
    auto present = camera->ownTargetSize;
    bool keepsShape = std::abs(pixels.x * present.y - pixels.y * present.x) < 0.02f * pixels.x * present.y;
    bool isClose = pixels.x < present.x * 1.5f && pixels.x > present.x * 0.5f;
    return std::exchange(seen_, pixels) != pixels && keepsShape && isClose;
}

void Portrait::Draw(Quads& quads, float)
{
    shown_ = Picture();
    if (shown_) quads.push_back(PictureQuad(GetRect().Area(), {0, 0, 1, 1}, color));
}

}  // namespace Engine
