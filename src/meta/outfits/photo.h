// A picture of a dressed figure, or of another stage. It is taken once and kept while any Photo shows it, so a list of cards costs as
// little as a list of icons. Many new pictures are spread over several frames, to avoid stalls. Without a window, none are taken.
//
//     Photo: { _view: Face, _pieces: [skin_c_04, headwear_r_05] }
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/graphics/camera.h"
#include "meta/outfits/wearable.h"

namespace Tarnwick::Pellaro::Outfits {

class Photo final : public Engine::Graphic {
public:
    void Take(std::string view, OutfitPartsData pieces);  // an empty view shows nothing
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

    std::string _view;        // a child of Figures/Views (a figure with the camera that sees it), or a template with such a stage
    OutfitPartsData _pieces;  // what the figure wears
    float _sharpness = 1;     // more if a parent is scaled up
    Engine::Vector2 pixels_{0};
    bool isWanted_ = false;
    Engine::Handle<Engine::Object> stage_;   // while it takes the picture
    Engine::Handle<Engine::Camera> camera_;  // that takes the picture: its own, or that of another Photo with the same picture
    std::shared_ptr<const Engine::Texture> picture_;

public:
    FIELDS_OF(Engine::Graphic, Photo, _view, _pieces, _sharpness)
};

}  // namespace Tarnwick::Pellaro::Outfits
