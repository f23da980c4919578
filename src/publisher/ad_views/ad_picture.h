// A picture from a file, as large as fits into its rectangle.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/device/picture.h"

namespace Halvene::Ads {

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
