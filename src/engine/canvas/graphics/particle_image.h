// Shows the Particles of its object on the canvas, where they stay in the object's space and one metre is one unit of the canvas.
#pragma once
#include "engine/canvas/graphics/graphic.h"

namespace Engine {

class ParticleImage final : public Graphic {
public:
    ParticleImage() { takesTouches = false; }
    void OnLateUpdate() override;

protected:
    void Draw(Quads& quads, float pixelsPerUnit) override;

private:
    bool isShown_ = false;  // whether there were any in the last frame

public:
    FIELDS_OF(Graphic, ParticleImage)
};

}  // namespace Engine
