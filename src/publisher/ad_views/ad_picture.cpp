/*
 * Reads an ad's file on a worker and draws its picture centered and undistorted. A failed read or
 * decoding is logged and gives nullopt, not an exception. Show keeps the decoded picture, and
 * Picture makes the texture from it when first asked.
 */
#include "publisher/ad_views/ad_picture.h"

#include "engine/files/files.h"
#include "engine/graphics/device/texture.h"
#include "engine/threads/workers.h"
#include "framework/log/log.h"

#include <fstream>

namespace Halvene::Ads {

namespace {
bool IsVideo(const std::filesystem::path& file)
{
    // Filled with zeros beforehand, so that substr(4, 4) stays in range even for a file of fewer
    // than 12 bytes.
    std::string start(12, '\0');
    std::ifstream(file, std::ios::binary).read(start.data(), static_cast<std::streamsize>(start.size()));
    return start.substr(4, 4) == "ftyp" || start.starts_with("\x1A\x45\xDF\xA3");  // MP4, WebM
}

std::shared_ptr<const Engine::Picture> ReadPicture(const std::filesystem::path& file)
{
    if (IsVideo(file)) return nullptr;
    auto picture = Engine::DecodePicture(Engine::ReadFile(file).value());
    // Premultiplies the colors by alpha, rounding down: 200 with an alpha of 128 becomes 25600 /
    // 255 = 100.
    for (auto& [red, green, blue, alpha] : picture.pixels)
        for (auto* color : {&red, &green, &blue}) *color = static_cast<std::uint8_t>(*color * alpha / 255);
    return std::make_shared<const Engine::Picture>(std::move(picture));
}
}  // namespace

Engine::Task<AdContent> LoadAdContent(std::filesystem::path file)
{
    try {
        co_return co_await Engine::Workers::Current().Run([file] { return ReadPicture(file); });
    } catch (const std::exception& error) {
        Log::WarningFormat("[CP] An ad cannot be shown: {0}", error.what());
        co_return std::nullopt;
    }
}

void AdPicture::Show(std::shared_ptr<const Engine::Picture> picture)
{
    picture_ = std::move(picture);
    // Dropped, or Picture would go on returning the previous ad's texture.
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
    // The smaller ratio fits both sides: a 200x100 picture in a 100x100 area is scaled by min(0.5,
    // 1) to 100x50.
    size *= std::min(area.width / size.x, area.height / size.y);
    auto corner = area.Center() - size * 0.5f;
    quads.push_back(Engine::PictureQuad({corner.x, corner.y, size.x, size.y}, {0, 0, 1, 1}, color));
}

}  // namespace Halvene::Ads
