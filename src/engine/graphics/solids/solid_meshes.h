// The meshes of solids on the graphics card; equal forms share one, and all solids with the same mesh are drawn in one call.
#pragma once
#include "engine/graphics/device/vertex_buffer.h"
#include "engine/graphics/solids/solid.h"

#include <map>

namespace Engine {

struct SolidCopy {
    Vector4 place[3];  // the rows of its matrix
    std::uint32_t color;
    std::uint32_t secondColor;
    Vector4 style;  // number for telling it from its neighbours, width of the line, whether it is lit, size of the pattern
};

class SolidMesh {
public:
    explicit SolidMesh(const Form& form);
    float Radius() const { return radius_; }     // of its bounding sphere
    bool IsClosed() const { return isClosed_; }  // its back faces are never seen
    void Draw(std::span<const SolidCopy> copies);

private:
    VertexBuffer buffer_;
    int indices_;
    float radius_ = 0;
    bool isClosed_;
};

class SolidMeshes {
public:
    SolidMesh& Of(int formNumber) { return meshes_.try_emplace(formNumber, Solid::FormOf(formNumber)).first->second; }
    SolidMesh& ForShadowOf(int formNumber);  // with no more edges than a shadow needs

private:
    std::map<int, SolidMesh> meshes_;
    std::map<int, SolidMesh> rougher_;
};

}  // namespace Engine
