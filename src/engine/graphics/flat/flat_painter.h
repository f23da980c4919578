#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/flat/flat_quads.h"

namespace Engine {

class Camera;

// Draws everything flat that a camera sees, in one call.
class FlatPainter {
public:
    FlatPainter();
    void Draw(const Camera& camera);

private:
    void Gather(const Camera& camera);

    FlatQuads quads_;
    std::vector<std::pair<float, class Flat*>> order_;  // by distance
    Shader shader_;
    VertexBuffer buffer_;
};

}  // namespace Engine
