// Redraws the edges in a picture. It finds the tiles that contain any and draws only those: with software rendering, looking at every pixel
// would be most of the work.
#pragma once
#include "engine/graphics/device/render_target.h"
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"

#include <optional>

namespace Engine {

class EdgePass {
public:
    // `definitions` say what an edge is. `fragment` finds its position in gl_FragCoord; its uniforms `seen`, a texture, and `size` are what
    // was passed to Find.
    EdgePass(const std::string& name, std::string_view definitions, std::string_view fragment);

    // `size` is that of the picture to draw, `reach` how many pixels an edge affects on both sides.
    void Find(const Texture& seen, Vector2 size, float reach = 1);
    Shader& Use();                       // texture units 0 and 1 are taken from Find on
    void Draw(bool everywhere = false);  // into the bound target

private:
    Shader finder_;
    Shader shader_;
    Sampler sharp_{TextureFilter::Sharp};
    VertexBuffer corners_{{VertexInput::Float2}};
    VertexBuffer points_{std::vector<VertexInput>()};
    std::optional<RenderTarget> tiles_;  // one pixel per tile, starting at the lower left corner
    Vector2 size_{0};                    // of the picture
    Vector2 count_{0};                   // how many tiles it has
};

EdgePass MakeLinePass();    // the dark lines around solids
EdgePass MakeSmoothPass();  // softens the steps of slanted edges

}  // namespace Engine
