/*
 * Draws canvases in the order given, from a vertex buffer kept for each. UpdateCopy refills a
 * buffer only when the edition of the sheet has changed, and Paint ends by erasing the buffers it
 * didn't use. Each batch of a sheet picks one of four shaders and either its own picture or the
 * glyphs.
 */
#include "engine/canvas/drawing/canvas_painter.h"

#include "engine/graphics/device/draw_state.h"

namespace Engine {

namespace {

// The locations follow the order of the inputs in UpdateCopy; change both together. Flat values
// are taken from one vertex, not blended, so the corners of a quad should agree on them.
constexpr auto canvasVertices = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 picturePoint;
layout(location = 2) in vec2 place;
layout(location = 3) in vec4 shape;
layout(location = 4) in float softness;
layout(location = 5) in vec4 color;
layout(location = 6) in vec4 effect;
uniform mat4 toScreen;
out vec2 texturePoint;
out vec2 shapePoint;
flat out vec4 shapeSize;
flat out float fading;
out vec4 tint;
flat out float grey;
void main()
{
    texturePoint = picturePoint;
    shapePoint = place;
    shapeSize = shape;
    fading = softness;
    tint = color;
    grey = effect.r;
    gl_Position = toScreen * vec4(position, 1);
})";

// The texture's colors are premultiplied by their alpha, so that filtering doesn't mix in the colors of transparent pixels.
constexpr auto canvasColors = R"(
in vec2 texturePoint;
in vec2 shapePoint;
flat in vec4 shapeSize;
flat in float fading;
in vec4 tint;
flat in float grey;
uniform sampler2D picture;
out vec4 pixel;
void main()
{
    vec4 seen = tint;
#ifdef PICTURE
    vec4 texel = texture(picture, texturePoint);
    seen *= vec4(texel.rgb / max(texel.a, 1e-4), texel.a);
#endif
#ifdef EDGES
    vec2 corner = abs(shapePoint) - shapeSize.xy + shapeSize.z;
    float distance = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - shapeSize.z;
    float unit = max(length(vec2(dFdx(shapePoint.x), dFdy(shapePoint.x))), 1e-4);
    float depth = shapeSize.w > 0.0 ? min(-distance, distance + shapeSize.w) : -distance;
    seen.a *= fading > 0.0 ? smoothstep(0.0, fading, depth) : clamp(0.5 + depth / unit, 0.0, 1.0);
#endif
    pixel = vec4(mix(seen.rgb, vec3(dot(seen.rgb, vec3(0.3, 0.59, 0.11))), grey), seen.a);
})";

// The definitions go before the source to switch its parts on. EDGES measures the distance to a
// rounded box with half its size in xy and its corner radius in z; a positive w keeps only a rim
// of that width. For a half size of 50 by 20 and a radius of 10, the point (50, 0) has distance 0
// and, without softness, half the opacity.
Shader MakeShader(const std::string& definitions) { return {"canvas", canvasVertices, definitions + canvasColors}; }

}  // namespace

// Paint uses the look of a batch as the index, so this order must match its values: picture and
// edges, picture, edges, plain color.
CanvasPainter::CanvasPainter()
    : shaders_{MakeShader("#define PICTURE\n#define EDGES\n"), MakeShader("#define PICTURE\n"), MakeShader("#define EDGES\n"),
               MakeShader("")}
{
}

CanvasPainter::Copy& CanvasPainter::UpdateCopy(const Canvas& canvas, const CanvasSheet& sheet)
{
    auto found = copies_.find(canvas.InstanceId());
    if (found == copies_.end()) {
        VertexBuffer buffer({VertexInput::Float3, VertexInput::Float2, VertexInput::Float2, VertexInput::Float4, VertexInput::Float,
                             VertexInput::Color, VertexInput::Color});
        // The edition -1 marks a buffer that has not been filled yet.
        found = copies_.emplace(canvas.InstanceId(), Copy{std::move(buffer), -1, true}).first;
    }
    auto& copy = found->second;
    // Set before the early return, or Paint would erase the buffers of unchanged canvases.
    copy.isUsed = true;
    if (copy.edition == sheet.Edition()) return copy;
    copy.edition = sheet.Edition();
    copy.buffer.SetVertices(std::span<const Quad>(sheet.Pieces()));
    return copy;
}

void CanvasPainter::Paint(std::span<Canvas* const> canvases, const Texture& glyphs)
{
    DrawState{.blend = Blend::Over}.Apply();
    for (auto& [id, copy] : copies_) copy.isUsed = false;
    for (auto* canvas : canvases) {
        auto& copy = UpdateCopy(*canvas, canvas->Sheet());
        auto& root = canvas->Root();
        // Applied from right to left: to the world, then to clip space. A nested canvas uses its
        // root's matrix too, so its quads must be in the root's units.
        auto toScreen = root.ToClip() * root.GetTransform().LocalToWorld();
        for (auto& batch : canvas->Sheet().Batches()) {
            auto& shader = shaders_[static_cast<std::size_t>(batch.look)];
            shader.Use();
            // Set for each batch, since uniforms belong to the shader in use.
            shader.Set("toScreen", toScreen);
            shader.Set("picture", 0);
            (batch.picture ? *batch.picture : glyphs).Bind(0);
            copy.buffer.DrawQuads(batch.firstQuad, batch.count);
        }
    }
    // Also frees the buffers of canvases that Draw left out below a hiding one; they are filled
    // again when they reappear.
    std::erase_if(copies_, [](auto& entry) { return !entry.second.isUsed; });
}

}  // namespace Engine
