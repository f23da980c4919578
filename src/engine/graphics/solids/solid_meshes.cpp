/*
 * Builds a mesh on the graphics card from a form's surface and draws many copies of it at once,
 * with a rougher mesh for shadows where the form is finely detailed.
 */
#include "engine/graphics/solids/solid_meshes.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Engine {

// Planes, flat rings and rings of less than 360 degrees count as open, so their backs are drawn
// too.
SolidMesh::SolidMesh(const Form& form)
    : buffer_({VertexInput::Float3, VertexInput::Float3},
              {VertexInput::Float4, VertexInput::Float4, VertexInput::Float4, VertexInput::Color, VertexInput::Color, VertexInput::Float4}),
      isClosed_(form.shape != SolidShape::Plane && (form.shape != SolidShape::Ring || (form.size.y > 0 && form.arc >= 360)))
{
    auto surface = MakeSurface(form);
    buffer_.SetVertices<Surface::Vertex>(surface.vertices);
    buffer_.SetIndices(surface.indices);
    indices_ = static_cast<int>(surface.indices.size());
    // Measured from the origin, around which the solid turns and scales.
    for (auto& vertex : surface.vertices) radius_ = std::max(radius_, glm::length(vertex.position));
}

void SolidMesh::Draw(std::span<const SolidCopy> copies)
{
    if (copies.empty()) return;
    buffer_.SetCopies(copies);
    buffer_.DrawCopies(0, indices_, 0, static_cast<int>(copies.size()));
}

SolidMesh& SolidMeshes::ForShadowOf(int formNumber)
{
    constexpr int mostDetail = 16;
    if (Solid::FormOf(formNumber).detail <= mostDetail) return Of(formNumber);
    auto form = Solid::FormOf(formNumber);
    form.detail = mostDetail;
    // Kept under the number of the full form, as the rougher one has none.
    return rougher_.try_emplace(formNumber, form).first->second;
}

}  // namespace Engine
