#include "meta/outfits/photo.h"

#include "engine/canvas/canvas.h"
#include "engine/graphics/device/render_target.h"
#include "engine/log/console.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/window/screen.h"
#include "meta/outfits/dresser.h"

#include <fmt/ranges.h>

#include <utility>

namespace Tarnwick::Pellaro::Outfits {

using namespace Engine;

namespace {
std::map<std::string, std::weak_ptr<const Texture>, std::less<>> taken;
}  // namespace

std::string Photo::Name() const { return fmt::format("{} {} {}x{}", _view, fmt::join(_pieces, " "), pixels_.x, pixels_.y); }

void Photo::Take(std::string view, OutfitPartsData pieces)
{
    if (view == _view && pieces == _pieces) return;
    _view = std::move(view);
    _pieces = std::move(pieces);
    End();
    pixels_ = {};
}

std::shared_ptr<const Texture> Photo::Picture() const
{
    if (!camera_ || !camera_->target) return picture_;
    return {camera_->target, &camera_->target->Content()};
}

void Photo::Draw(Quads& quads, float)
{
    if (Picture()) quads.push_back(PictureQuad(GetRect().Area(), {0, 0, 1, 1}, color));
}

void Photo::OnLateUpdate()
{
    if (camera_ && camera_->target) {
        picture_ = Picture();
        taken[Name()] = picture_;
        End();
    }
    auto* canvas = GetRect().RootCanvas();
    float sharpness = _sharpness * Screen::Current().DrawnPixels();
    auto pixels = glm::round(GetRect().Size() * sharpness * (canvas ? canvas->Scale() : 0));  // as it is seen when nothing moves
    if (pixels == pixels_) return;
    pixels_ = pixels;
    End();
    picture_ = nullptr;
    if (pixels.x >= 1 && pixels.y >= 1 && !_view.empty()) Begin();
    ShapeChanged();
}

void Photo::Begin()
{
    if (auto known = taken[Name()].lock()) {
        picture_ = std::move(known);
        return;
    }
    auto* view = Templates::Current().Get("Figures/Views").FindChild(_view);
    if (!view) return Console::Error(fmt::format("there is no view {} of figures", _view));
    auto& stage = Instantiate(*view, &GetObject());
    stage.SetActive(true);
    stage.FindBelow<Dresser>()->Wear(_pieces);
    camera_ = *stage.FindBelow<Camera>();
    camera_->ownTargetSize = pixels_;
}

void Photo::End()
{
    if (camera_) camera_->GetObject().Parent()->Destroy();
    camera_ = nullptr;
}

}  // namespace Tarnwick::Pellaro::Outfits
