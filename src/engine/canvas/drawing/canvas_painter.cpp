#include "engine/canvas/drawing/canvas_painter.h"

#include "engine/graphics/device/draw_state.h"
#include "engine/text/glyph_atlas.h"
#include "engine/window/screen.h"

#include <glm/gtc/matrix_transform.hpp>

#include <cstring>

namespace Engine {

namespace {

constexpr auto vertexPart = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 picturePoint;
layout(location = 2) in vec2 place;
layout(location = 3) in vec4 shape;
layout(location = 4) in vec4 color;
layout(location = 5) in vec4 effect;
uniform mat4 toScreen;
out vec2 texturePoint;
out vec2 shapePoint;
flat out vec4 shapeSize;
out vec4 tint;
flat out float grey;
void main()
{
    texturePoint = picturePoint;
    shapePoint = place;
    shapeSize = shape;
    tint = color;
    grey = effect.r;
    gl_Position = toScreen * vec4(position, 1);
})";

// The texture holds colours multiplied by their alpha, so that smoothing does not bring in what lies under transparent pixels.
constexpr auto fragmentPart = R"(
in vec2 texturePoint;
in vec2 shapePoint;
flat in vec4 shapeSize;
in vec4 tint;
flat in float grey;
uniform sampler2D picture;
out vec4 pixel;
void main()
{
    vec4 texel = texture(picture, texturePoint);
    vec2 corner = abs(shapePoint) - shapeSize.xy + shapeSize.z;
    float distance = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - shapeSize.z;
    float unit = max(length(vec2(dFdx(shapePoint.x), dFdy(shapePoint.x))), 1e-4);
    float cover = clamp(0.5 - distance / unit, 0.0, 1.0);
    if (shapeSize.w > 0.0) cover *= clamp(0.5 + (distance + shapeSize.w) / unit, 0.0, 1.0);
    vec3 color = texel.rgb / max(texel.a, 1e-4) * tint.rgb;
    color = mix(color, vec3(dot(color, vec3(0.3, 0.59, 0.11))), grey);
    pixel = vec4(color, texel.a * tint.a * cover);
})";

Picture ToPicture(const GlyphAtlas::Addition& addition)
{
    Picture picture(addition.width, addition.height);
    std::memcpy(picture.pixels.data(), addition.pixels.data(), addition.pixels.size() * sizeof(std::uint32_t));
    return picture;
}

std::vector<std::uint32_t> Triangles(std::size_t quads)
{
    std::vector<std::uint32_t> indices;
    indices.reserve(quads * 6);
    for (std::uint32_t first = 0; first < quads * 4; first += 4)
        for (auto corner : {0u, 1u, 2u, 0u, 2u, 3u}) indices.push_back(first + corner);
    return indices;
}

}  // namespace

CanvasPainter::CanvasPainter() : shader_("canvas", vertexPart, fragmentPart), glyphs_(Picture(1, 1)) {}

void CanvasPainter::UpdateGlyphs(GlyphAtlas& glyphs)
{
    if (glyphs_.Width() != glyphs.Size()) glyphs_ = Texture(Picture(glyphs.Size(), glyphs.Size()));
    for (auto& addition : glyphs.TakeAdditions()) glyphs_.Write(addition.x, addition.y, ToPicture(addition));
}

CanvasPainter::Copy& CanvasPainter::UpdateCopy(const Canvas& canvas, const CanvasSheet& sheet)
{
    auto found = copies_.find(canvas.InstanceId());
    if (found == copies_.end()) {
        VertexBuffer buffer(
            {VertexInput::Float3, VertexInput::Float2, VertexInput::Float2, VertexInput::Float4, VertexInput::Color, VertexInput::Color});
        found = copies_.emplace(canvas.InstanceId(), Copy{std::move(buffer), -1, 0, true}).first;
    }
    auto& copy = found->second;
    copy.isUsed = true;
    if (copy.edition == sheet.Edition()) return copy;
    copy.edition = sheet.Edition();
    copy.buffer.SetVertices(std::span<const Quad>(sheet.Pieces()));
    if (copy.pieces < sheet.Pieces().size()) {
        copy.pieces = sheet.Pieces().size() * 3 / 2;
        copy.buffer.SetIndices(Triangles(copy.pieces));
    }
    return copy;
}

void CanvasPainter::Paint(std::span<Canvas* const> canvases, GlyphAtlas& glyphs)
{
    UpdateGlyphs(glyphs);
    DrawState{.blend = Blend::Over}.Apply();
    auto screen = Screen::Current().Size();
    auto projection = glm::ortho(0.0f, screen.x, 0.0f, screen.y, -1e4f, 1e4f);
    shader_.Use();
    shader_.Set("picture", 0);
    for (auto& [id, copy] : copies_) copy.isUsed = false;
    for (auto* canvas : canvases) {
        auto& copy = UpdateCopy(*canvas, canvas->Sheet());
        shader_.Set("toScreen", projection * canvas->Root().GetTransform().LocalToWorld());
        for (auto& batch : canvas->Sheet().Batches()) {
            (batch.picture ? *batch.picture : glyphs_).Bind(0);
            copy.buffer.Draw(batch.firstQuad * 6, batch.count * 6);
        }
    }
    std::erase_if(copies_, [](auto& entry) { return !entry.second.isUsed; });
}

}  // namespace Engine
