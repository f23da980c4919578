// The meshes of all solids on the graphics card; equal forms share one, and all solids with the same mesh are drawn in one call.
#pragma once
#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/solids/solid.h"

namespace Engine {

struct SolidCopy {
    Vector4 place[3];  // the rows of its matrix
    std::uint32_t color;
    std::uint32_t secondColor;
    Vector4 style;  // number for telling it from its neighbours, width of the line, whether it is lit, size of the pattern
};

class SolidMeshes {
public:
    int MeshOf(Solid& solid);
    void Draw(int mesh, std::span<const SolidCopy> copies);

private:
    struct Mesh {
        Form form;
        VertexBuffer buffer;
        int indices;
    };
    std::vector<Mesh> meshes_;
};

}  // namespace Engine
