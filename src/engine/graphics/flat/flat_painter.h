#pragma once
#include "engine/graphics/device/shader.h"
#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/flat/flat_quads.h"

namespace Engine {

class Camera;

// Draws everything flat that a camera sees, in one draw call.
class FlatPainter {
public:
    FlatPainter();
    bool Gather(const Camera& camera);  // what it sees; returns whether there is anything
    void Draw(const Camera& camera);    // what was gathered

private:
    FlatQuads quads_;
    std::vector<std::pair<float, class Flat*>> order_;  // by distance
    Shader shader_;
    VertexBuffer buffer_;
};

}  // namespace Engine
