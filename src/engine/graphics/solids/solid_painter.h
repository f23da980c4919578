// Draws the active solids: shadows once a frame, then what each camera sees.
#pragma once
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/solids/solid_meshes.h"
#include "engine/graphics/solids/solid_shaders.h"

namespace Engine {

class Camera;
class Sun;

class SolidPainter {
public:
    void DrawShadows();
    void DrawOpaque(const Camera& camera);       // into a target with colors and marks
    void DrawTransparent(const Camera& camera);  // over what is there, the farthest first

private:
    using Copies = std::vector<std::vector<SolidCopy>>;  // by mesh
    void Gather(const Camera* camera);                   // without a camera: what casts a shadow
    void DrawGathered();
    void Prepare(const Camera& camera);

    SolidMeshes meshes_;
    Copies copies_;
    std::vector<std::pair<float, Solid*>> transparent_;  // with their distance
    Shader solidShader_ = MakeSolidShader();
    Shader shadowShader_ = MakeShadowShader();
    RenderTarget shadows_{2048, 2048, {TextureFormat::Depth}};
};

}  // namespace Engine
