// A picture from a file, scaled to fit into its rectangle.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/flows/task.h"
#include "engine/graphics/device/picture.h"

#include <optional>

namespace Halvene::Ads {

// The content of an ad's file: a picture, or null for a video, since videos cannot be played here. Empty if it is neither.
using AdContent = std::optional<std::shared_ptr<const Engine::Picture>>;
Engine::Task<AdContent> LoadAdContent(std::filesystem::path file);

class AdPicture final : public Engine::Graphic {
public:
    void Show(std::shared_ptr<const Engine::Picture> picture);  // with premultiplied alpha; null: shows nothing
    std::shared_ptr<const Engine::Texture> Picture() const override;

protected:
    void Draw(Engine::Quads& quads, float pixelsPerUnit) override;

private:
    std::shared_ptr<const Engine::Picture> picture_;
    mutable std::shared_ptr<const Engine::Texture> texture_;  // created when first drawn, since some runs draw nothing

public:
    FIELDS_OF(Graphic, AdPicture)
};

}  // namespace Halvene::Ads
