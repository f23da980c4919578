// Draws the active solids that each camera sees, with the shadows of the sun where it is.
#pragma once
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/solids/solid_meshes.h"
#include "engine/graphics/solids/solid_shaders.h"

namespace Engine {

class Camera;
class Sun;

class SolidPainter {
public:
    void BeginFrame();                  // locates all solids
    bool Gather(const Camera& camera);  // what it sees; returns whether there is anything
    // Both draw into the bound target, which is `height` pixels high.
    void DrawOpaque(const Camera& camera, int height);       // colors and marks
    void DrawTransparent(const Camera& camera, int height);  // over what is there, the farthest first

private:
    using Batch = std::pair<SolidShaders::Look, int>;  // and the number of the form
    struct Placed {
        Solid* solid;
        int form;
        Vector3 middle;  // of its bounding sphere
        float radius;
    };
    template <class Visit> void ForEachWithin(const Matrix4& toClip, Visit visit);  // calls visit(solid, form)
    void DrawOpaque(SolidMesh& mesh, std::span<const SolidCopy> copies);
    void DrawShadows(const Matrix4& toClip);
    void Use(const SolidShaders::Look& look, const Camera& camera, int height);

    SolidMeshes meshes_;
    std::vector<Placed> placed_;  // in this frame
    std::map<Batch, std::vector<SolidCopy>> batches_;
    std::map<int, std::vector<SolidCopy>> casting_;      // shadows, by form
    std::vector<std::pair<float, Solid*>> transparent_;  // with their distance
    SolidShaders shaders_;
    Shader shadowShader_ = MakeShadowShader();
    RenderTarget shadows_{1024, 1024, {TextureFormat::Depth}};
    const Sun* shadowing_ = nullptr;  // whose shadows they are; null before the first ones of a frame
};

}  // namespace Engine
