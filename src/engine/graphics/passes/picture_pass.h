// Draws a whole picture from others, pixel by pixel.
#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"

namespace Engine {

class PicturePass {
public:
    // The fragment part reads `in vec2 point`, from (0, 0) to (1, 1).
    PicturePass(std::string name, std::string_view fragment);

    Shader& Use();
    void Draw() const { corners_.Draw(0, 3); }

private:
    Shader shader_;
    VertexBuffer corners_{{VertexInput::Float2}};
};

PicturePass MakeLinePass();    // dark lines between solids that have one
PicturePass MakeSmoothPass();  // softens the steps of slanted edges

}  // namespace Engine
