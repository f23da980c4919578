/*
 * Keeps vertices, indices and optional records for copies in OpenGL buffers and draws from them.
 * The constructor records the vertex layout and the index buffer in a vertex array, so drawing
 * only has to bind that array. The layout of the copies is connected anew for each instanced draw,
 * because it depends on the first copy. Data must be set before it is drawn; quads get their
 * indices here.
 */
#include "engine/graphics/device/vertex_buffer.h"

#include <epoxy/gl.h>

#include <algorithm>

namespace Engine {

namespace {
unsigned NewBuffer()
{
    unsigned name = 0;
    glGenBuffers(1, &name);
    return name;
}
unsigned NewVertexArray()
{
    unsigned name = 0;
    glGenVertexArrays(1, &name);
    return name;
}

// Relies on the order of the enumerators: Float3 has the value 2, so it takes 4 * (2 + 1) = 12
// bytes.
int SizeOf(VertexInput input) { return input == VertexInput::Color ? 4 : 4 * (static_cast<int>(input) + 1); }

// Connects the inputs to the bound buffer, starting at its record `first`.
void Connect(const std::vector<VertexInput>& inputs, int location, int first, unsigned divisor)
{
    int stride = 0;
    for (auto input : inputs) stride += SizeOf(input);
    // Inputs Float3, Float2 and Color make a stride of 12 + 8 + 4 = 24 bytes, so `first` = 10
    // starts at byte 240.
    std::size_t offset = static_cast<std::size_t>(stride) * static_cast<std::size_t>(first);
    for (auto input : inputs) {
        bool isColor = input == VertexInput::Color;
        auto place = static_cast<GLuint>(location++);
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, isColor ? 4 : SizeOf(input) / 4, isColor ? GL_UNSIGNED_BYTE : GL_FLOAT, isColor, stride,
                              reinterpret_cast<const void*>(offset));
        // With 0 the input advances for each vertex, with 1 for each copy.
        glVertexAttribDivisor(place, divisor);
        offset += static_cast<std::size_t>(SizeOf(input));
    }
}

const void* IndexAt(int index) { return reinterpret_cast<const void*>(static_cast<std::size_t>(index) * sizeof(std::uint32_t)); }
}  // namespace

// Red lands in the lowest byte, so on little-endian machines the bytes lie in memory as r, g, b,
// a, the order the Color input reads. Parts outside 0 to 1 are clamped, and 0.5 becomes 128.
std::uint32_t PackColor(Color color)
{
    auto byte = [](float part) { return static_cast<std::uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); };
    return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

VertexBuffer::VertexBuffer(const std::vector<VertexInput>& vertex, const std::vector<VertexInput>& copy)
    : array_(NewVertexArray()),
      vertices_(NewBuffer()),
      indices_(NewBuffer()),
      copies_(copy.empty() ? 0 : NewBuffer()),
      copyInputs_(copy),
      firstCopyInput_(static_cast<int>(vertex.size()))
{
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    Connect(vertex, 0, 0, 0);
    // The vertex array remembers this binding, so it must be bound already; SetIndices and the
    // draw calls rely on that.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
}

void VertexBuffer::Write(unsigned buffer, std::span<const std::byte> bytes)
{
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    // Replaces the whole content, whatever its former size.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(bytes.size()), bytes.data(), GL_STREAM_DRAW);
}

void VertexBuffer::SetIndices(std::span<const std::uint32_t> indices)
{
    glBindVertexArray(array_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size_bytes()), indices.data(), GL_STREAM_DRAW);
}

void VertexBuffer::Draw(int firstIndex, int count) const
{
    glBindVertexArray(array_);
    glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_INT, IndexAt(firstIndex));
}

// Uses the index buffer for itself, replacing what SetIndices stored, so one VertexBuffer should
// serve either quads or indices of its own.
void VertexBuffer::DrawQuads(int first, int count)
{
    if (indexedQuads_ < first + count) {
        // Half as many again are prepared, so that slowly growing counts rarely rebuild the
        // indices: 10 quads make 15, with 90 indices.
        indexedQuads_ = (first + count) * 3 / 2;
        std::vector<std::uint32_t> indices;
        indices.reserve(static_cast<std::size_t>(indexedQuads_) * 6);
        // Each quad becomes two triangles sharing the diagonal from corner 0 to 2; the second quad
        // gets 4, 5, 6 and 4, 6, 7.
        for (std::uint32_t corner = 0; indices.size() < indices.capacity(); corner += 4)
            for (auto next : {0u, 1u, 2u, 0u, 2u, 3u}) indices.push_back(corner + next);
        SetIndices(indices);
    }
    Draw(first * 6, count * 6);
}

void VertexBuffer::DrawPoints(int count) const
{
    glBindVertexArray(array_);
    // Without this, OpenGL ignores the gl_PointSize written by the shader.
    glEnable(GL_PROGRAM_POINT_SIZE);
    glDrawArrays(GL_POINTS, 0, count);
}

void VertexBuffer::DrawCopies(int firstIndex, int count, int firstCopy, int copies) const
{
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, copies_);
    // glDrawElementsInstanced has no parameter for the first copy, so the inputs are moved to that
    // record instead. Their locations follow those of the vertex.
    Connect(copyInputs_, firstCopyInput_, firstCopy, 1);
    glDrawElementsInstanced(GL_TRIANGLES, count, GL_UNSIGNED_INT, IndexAt(firstIndex), copies);
}

}  // namespace Engine
