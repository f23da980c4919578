#include "engine/graphics/solids/solid_meshes.h"

#include <algorithm>

namespace Engine {

int SolidMeshes::MeshOf(Solid& solid)
{
    const Form& form = solid;
    if (solid.mesh_ >= 0 && form == solid.built_) return solid.mesh_;
    solid.built_ = form;
    auto known = std::ranges::find(meshes_, form, &Mesh::form);
    solid.mesh_ = static_cast<int>(known - meshes_.begin());
    if (known == meshes_.end()) {
        auto made = MakeMesh(form);
        VertexBuffer buffer({VertexInput::Float3, VertexInput::Float3}, {VertexInput::Float4, VertexInput::Float4, VertexInput::Float4,
                                                                         VertexInput::Color, VertexInput::Color, VertexInput::Float4});
        buffer.SetVertices<SolidMesh::Vertex>(made.vertices);
        buffer.SetIndices(made.indices);
        meshes_.push_back({form, std::move(buffer), static_cast<int>(made.indices.size())});
    }
    return solid.mesh_;
}

void SolidMeshes::Draw(int mesh, std::span<const SolidCopy> copies)
{
    if (copies.empty()) return;
    auto& drawn = meshes_[static_cast<std::size_t>(mesh)];
    drawn.buffer.SetCopies(copies);
    drawn.buffer.DrawCopies(0, drawn.indices, 0, static_cast<int>(copies.size()));
}

}  // namespace Engine
