// Changes the edges in a picture. It finds the tiles that have any and draws only them, since looking at every pixel is most of the work
// where the processor draws.
#pragma once
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"

#include <optional>

namespace Engine {

class EdgePass {
public:
    // The definitions say what an edge is. The fragment part knows its place by gl_FragCoord. Its uniforms `seen`, a texture, and `size`
    // are those that edges were found in.
    EdgePass(const std::string& name, std::string_view definitions, std::string_view fragment);

    void Find(const Texture& seen, Vector2 size);  // `size` is that of the picture to draw
    Shader& Use();                                 // from Find on, the first two textures are taken
    void Draw(bool everywhere = false);            // into what is bound

private:
    Shader finder_;
    Shader shader_;
    Sampler sharp_{TextureFilter::Sharp};
    VertexBuffer corners_{{VertexInput::Float2}};
    VertexBuffer points_{std::vector<VertexInput>()};
    std::optional<RenderTarget> tiles_;  // a pixel for each, from the lower left corner on
    Vector2 size_{0};                    // of the picture
    Vector2 count_{0};                   // how many tiles it has
};

EdgePass MakeLinePass();    // dark lines between solids that have one
EdgePass MakeSmoothPass();  // softens the steps of slanted edges

}  // namespace Engine
