// Triangles on the graphics card: vertices, indices and, for instanced drawing, one record for each copy.
//
//     struct Vertex { Vector2 position; std::uint32_t color; };
//     VertexBuffer buffer({VertexInput::Float2, VertexInput::Color});      // layout (location = 0) in vec2 …, 1: vec4
//     buffer.SetVertices<Vertex>(vertices);
//     buffer.SetIndices(indices);
//     buffer.Draw(0, 6);
#pragma once
#include "engine/graphics/device/resource.h"
#include "engine/values/color.h"

#include <cstddef>
#include <span>
#include <vector>

namespace Engine {

// The type of a vertex shader's input. Inputs follow one another in the record without gaps.
enum class VertexInput { Float, Float2, Float3, Float4, Color /* four bytes, read as 0 to 1 */ };
std::uint32_t PackColor(Color color);

class VertexBuffer {
public:
    explicit VertexBuffer(const std::vector<VertexInput>& vertex, const std::vector<VertexInput>& copy = {});

    template <class Vertex> void SetVertices(std::span<const Vertex> vertices) { Write(vertices_, std::as_bytes(vertices)); }
    template <class Copy> void SetCopies(std::span<const Copy> copies) { Write(copies_, std::as_bytes(copies)); }
    void SetIndices(std::span<const std::uint32_t> indices);

    void Draw(int firstIndex, int count) const;
    void DrawQuads(int first, int count);  // each is four vertices in order around it; needs no indices
    void DrawPoints(int count) const;      // the shader tells them apart by gl_VertexID and sets their size
    void DrawCopies(int firstIndex, int count, int firstCopy, int copies) const;

private:
    static void Write(unsigned buffer, std::span<const std::byte> bytes);

    GraphicsName<DeleteVertexArray> array_;
    GraphicsName<DeleteBuffer> vertices_;
    GraphicsName<DeleteBuffer> indices_;
    GraphicsName<DeleteBuffer> copies_;
    int indexedQuads_ = 0;
    std::vector<VertexInput> copyInputs_;
    int firstCopyInput_;
};

}  // namespace Engine
