#include "publisher/ad_views/ad_picture.h"

#include "engine/graphics/device/texture.h"

namespace Halvene::Ads {

void AdPicture::Show(std::shared_ptr<const Engine::Picture> picture)
{
    picture_ = std::move(picture);
    texture_ = nullptr;
    ShapeChanged();
}

std::shared_ptr<const Engine::Texture> AdPicture::Picture() const
{
    if (picture_ && !texture_) texture_ = std::make_shared<Engine::Texture>(*picture_);
    return texture_;
}

void AdPicture::Draw(Engine::Quads& quads, float)
{
    if (!picture_) return;
    auto area = GetRect().Area();
    Engine::Vector2 size(picture_->width, picture_->height);
    size *= std::min(area.width / size.x, area.height / size.y);
    auto corner = area.Center() - size * 0.5f;
    quads.push_back(Engine::PictureQuad({corner.x, corner.y, size.x, size.y}, {0, 0, 1, 1}, color));
}

}  // namespace Halvene::Ads
