// Draws the sheets of canvases on the screen. Unchanged ones cost only one draw call per batch.
#pragma once
#include "engine/canvas/canvas.h"
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/texture.h"
#include "engine/graphics/device/vertex_buffer.h"

#include <map>
#include <span>

namespace Engine {

class CanvasPainter {
public:
    CanvasPainter();
    void Paint(std::span<Canvas* const> canvases, const Texture& glyphs);

private:
    struct Copy {  // of a sheet, on the graphics card
        VertexBuffer buffer;
        int edition;
        bool isUsed;
    };
    Copy& UpdateCopy(const Canvas& canvas, const CanvasSheet& sheet);

    std::array<Shader, 4> shaders_;        // for each look
    std::map<std::int32_t, Copy> copies_;  // by the canvas's instance id
};

}  // namespace Engine
