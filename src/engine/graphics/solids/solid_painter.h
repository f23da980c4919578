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
    // Both draw into what is bound, which is so many pixels high.
    void DrawOpaque(const Camera& camera, int height);       // colors and marks
    void DrawTransparent(const Camera& camera, int height);  // over what is there, the farthest first

private:
    using Batch = std::pair<SolidShaders::Look, int>;  // with the number of the form
    void Gather(const Camera& camera);
    void Use(const SolidShaders::Look& look, const Camera& camera, int height);

    SolidMeshes meshes_;
    std::map<Batch, std::vector<SolidCopy>> batches_;
    std::vector<std::pair<float, Solid*>> transparent_;  // with their distance
    SolidShaders shaders_;
    Shader shadowShader_ = MakeShadowShader();
    RenderTarget shadows_{1024, 1024, {TextureFormat::Depth}};
};

}  // namespace Engine
