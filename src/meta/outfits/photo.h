// The picture of a dressed figure, or of another stage. It is taken once, and kept as long as anybody shows it: a list of cards costs as
// little as one of icons. Many new ones come over several frames, so that the game goes on meanwhile. Without a window none is taken.
//
//     Photo: { _view: Face, _pieces: [skin_c_04, headwear_r_05] }
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/camera.h"
#include "meta/outfits/wearable.h"

namespace Tarnwick::Pellaro::Outfits {

class Photo final : public Engine::Graphic {
public:
    void Take(std::string view, OutfitPartsData pieces);  // no view: no picture
    void Take(const FigurePicture& icon) { Take(icon.View, icon.Pieces); }
    std::shared_ptr<const Engine::Texture> Picture() const override;

    void OnLateUpdate() override;
    void OnDisabled() override;

protected:
    void Draw(Engine::Quads& quads, float pixelsPerUnit) override;

private:
    void Develop();
    Engine::Handle<Engine::Camera> Begin();
    void End();
    std::string Name() const;

    std::string _view;        // a child of Figures/Views, which is a figure and the camera that sees it, or a template with such a stage
    OutfitPartsData _pieces;  // what the figure wears
    float _sharpness = 1;     // more where something above it is enlarged
    Engine::Vector2 pixels_{0};
    bool isWanted_ = false;
    Engine::Handle<Engine::Object> stage_;   // while it takes the picture
    Engine::Handle<Engine::Camera> camera_;  // that takes the picture: its own, or that of another one who shows the same
    std::shared_ptr<const Engine::Texture> picture_;

public:
    FIELDS_OF(Engine::Graphic, Photo, _view, _pieces, _sharpness)
};

}  // namespace Tarnwick::Pellaro::Outfits
