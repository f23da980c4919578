#include "meta/outfits/photo.h"

#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/log/console.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/time/clock.h"
#include "engine/window/screen.h"
#include "meta/outfits/dresser.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <utility>

namespace Tarnwick::Pellaro::Outfits {

using namespace Engine;

namespace {
// A picture that is being shown, or the camera that is about to take it.
struct Shot {
    std::weak_ptr<const Texture> picture;
    Handle<Camera> camera;
};
std::map<std::string, Shot, std::less<>> shots;

std::shared_ptr<const Texture> PictureOf(const Handle<Camera>& camera)  // null until it has been drawn
{
    if (!camera || !camera->target) return nullptr;
    return {camera->target, &camera->target->Content()};
}

bool IsTimeForAnother()
{
    constexpr int mostInAFrame = 2;
    static std::int64_t frame = -1;
    static int begun = 0;
    if (auto now = Clock::Current().FrameCount(); std::exchange(frame, now) != now) begun = 0;
    return begun++ < mostInAFrame;
}
}  // namespace

std::string Photo::Name() const { return fmt::format("{} {} {}x{}", _view, fmt::join(_pieces, " "), pixels_.x, pixels_.y); }

void Photo::Take(std::string view, OutfitPartsData pieces)
{
    if (view == _view && pieces == _pieces) return;
    _view = std::move(view);
    _pieces = std::move(pieces);
    End();
    picture_ = nullptr;
    pixels_ = {};
    ShapeChanged();
}

std::shared_ptr<const Texture> Photo::Picture() const
{
    auto latest = PictureOf(camera_);
    return latest ? latest : picture_;
}

void Photo::Draw(Quads& quads, float)
{
    if (Picture()) quads.push_back(PictureQuad(GetRect().Area(), {0, 0, 1, 1}, color));
}

void Photo::OnLateUpdate()
{
    auto* canvas = GetRect().RootCanvas();
    auto& screen = Screen::Current();
    float sharpness = _sharpness * std::max(screen.DrawnPixels(), 1.0f);  // a reduced resolution affects only moving scenes
    auto pixels = glm::round(GetRect().Size() * sharpness * (canvas ? canvas->Scale() : 0));  // as seen when no animation scales it
    if (pixels != pixels_) {
        pixels_ = pixels;
        End();
        isWanted_ = screen.hasWindow && pixels.x >= 1 && pixels.y >= 1 && !_view.empty();
    }
    if (isWanted_) Develop();
}

void Photo::Develop()
{
    std::erase_if(shots, [](auto& shot) { return shot.second.picture.expired() && !shot.second.camera; });  // no longer shown
    auto& shot = shots[Name()];
    auto picture = shot.picture.lock();
    if (!picture) picture = PictureOf(shot.camera);
    if (picture) {
        shot.picture = picture;
        End();
        picture_ = std::move(picture);
        isWanted_ = false;
        return ShapeChanged();
    }
    if (!shot.camera && IsTimeForAnother()) shot.camera = Begin();
    if (camera_ == shot.camera) return;
    camera_ = shot.camera;
    ShapeChanged();
}

void Photo::OnDisabled()
{
    Graphic::OnDisabled();
    End();  // another Photo that wants the same picture takes it
}

Handle<Camera> Photo::Begin()
{
    isWanted_ = false;  // so that an error in the view is reported only once
    auto& templates = Templates::Current();
    auto* view = templates.Get("Figures/Views").FindChild(_view);
    if (!view) view = templates.Find(_view);
    if (!view) {
        Console::Error(fmt::format("there is no view {} of figures", _view));
        return nullptr;
    }
    stage_ = CopyObject(*view, nullptr, GetObject().GetScene());  // no parent: a turned or squeezed card does not affect it
    stage_->SetActive(true);
    if (auto* figure = stage_->FindBelow<Dresser>()) figure->Wear(_pieces);
    auto& camera = stage_->GetBelow<Camera>();
    camera.ownTargetSize = pixels_;
    bool isSmall = std::max(pixels_.x, pixels_.y) <= 128;
    camera.drawnPixels = isSmall ? 2 : 1;  // otherwise, an eye as wide as a pixel looks like a dot or a cross by chance
    isWanted_ = true;
    return camera;
}

void Photo::End()
{
    if (stage_) stage_->Destroy();
    stage_ = nullptr;
    camera_ = nullptr;
}

}  // namespace Tarnwick::Pellaro::Outfits
