// A picture from a file, as large as fits into its rectangle.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/flows/task.h"
#include "engine/graphics/device/picture.h"

#include <optional>

namespace Halvene::Ads {

// What an ad's file shows: a picture, or nothing of a video, since none can be played here. None when it is neither.
using AdContent = std::optional<std::shared_ptr<const Engine::Picture>>;
Engine::Task<AdContent> LoadAdContent(std::filesystem::path file);

class AdPicture final : public Engine::Graphic {
public:
    void Show(std::shared_ptr<const Engine::Picture> picture);  // its colors multiplied by their alpha; none: nothing
    std::shared_ptr<const Engine::Texture> Picture() const override;

protected:
    void Draw(Engine::Quads& quads, float pixelsPerUnit) override;

private:
    std::shared_ptr<const Engine::Picture> picture_;
    mutable std::shared_ptr<const Engine::Texture> texture_;  // made when it is first drawn, since some runs draw nothing

public:
    FIELDS_OF(Graphic, AdPicture)
};

}  // namespace Halvene::Ads
