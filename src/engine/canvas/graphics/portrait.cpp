#include "engine/canvas/graphics/portrait.h"

#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/window/screen.h"

namespace Engine {

void Portrait::SetCamera(Camera& shown)
{
    camera = shown;
    FitCamera();
    ShapeChanged();
}

void Portrait::SetTexture(std::shared_ptr<const Texture> shown)
{
    texture_ = std::move(shown);
    camera = nullptr;
    ShapeChanged();
}

std::shared_ptr<const Texture> Portrait::Picture() const
{
    if (!camera || !camera->target) return texture_;
    return {camera->target, &camera->target->Content()};
}

void Portrait::FitCamera()
{
    auto* canvas = GetRect().RootCanvas();
    if (!camera || !canvas) return;
    auto scale = GetTransform().WorldScale() / canvas->GetTransform().WorldScale() * canvas->Scale() * Screen::Current().quality;
    auto pixels = glm::round(GetRect().Size() * Vector2(scale));
    if (pixels.x < 1 || pixels.y < 1) return;
    bool isLargest = camera->ownTargetSize == pixels_ || pixels.x > camera->ownTargetSize.x;  // of those that show the camera
    pixels_ = pixels;
    if (isLargest) camera->ownTargetSize = pixels;
    if (Picture() != shown_) ShapeChanged();
}

void Portrait::Draw(Quads& quads, float)
{
    shown_ = Picture();
    if (shown_) quads.push_back(PictureQuad(GetRect().Area(), {0, 0, 1, 1}, color));
}

}  // namespace Engine
