/*
 * Collects the flat objects a camera sees, sorts them from far to near and draws them as one list
 * of quads. Gather must run first, and Draw with the same camera, since the order and the
 * direction of ribbons depend on it. Glyphs and plain shapes share one shader and one texture, so
 * a single draw call can keep the order between them.
 */
#include "engine/graphics/flat/flat_painter.h"

#include "engine/graphics/camera.h"
#include "engine/graphics/device/draw_state.h"
#include "engine/graphics/device/texture.h"
#include "engine/graphics/flat/flat.h"
#include "engine/graphics/glyphs.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Engine {

namespace {
// The locations follow the order of the inputs given to buffer_, which in turn must match the
// fields of FlatVertex.
constexpr auto flatVertices = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 picturePoint;
layout(location = 2) in vec2 shapePoint;
layout(location = 3) in float shapeKind;
layout(location = 4) in vec4 color;
uniform mat4 toClip;
out vec2 point;
out vec2 place;
flat out float shape;
out vec4 tint;
void main()
{
    point = picturePoint;
    place = shapePoint;
    shape = shapeKind;
    tint = color;
    gl_Position = toClip * vec4(position, 1);
})";

// `shape` holds a FlatShape as a number, or -1 for ribbons, and is compared halfway between
// values; later conditions override earlier ones. Dividing by fwidth makes edges about a pixel
// wide at whatever distance. A ring covers distances from 0.75 to 1, a bow from 0.87 in the lower
// half, and a glow fades with the square, to 0.25 at distance 0.5. Dividing by texel.a undoes the
// premultiplication before tinting.
constexpr auto flatColors = R"(
in vec2 point;
in vec2 place;
flat in float shape;
in vec4 tint;
uniform sampler2D glyphs;  // colors are premultiplied by their alpha
out vec4 pixel;
void main()
{
    vec4 texel = texture(glyphs, point);
    float distance = length(place), width = max(fwidth(distance), 1e-4);
    float disc = clamp((1.0 - distance) / width, 0.0, 1.0);
    float band = clamp((1.0 - abs(place.y)) / max(fwidth(place.y), 1e-4) + 0.5, 0.0, 1.0);
    float cover = shape < -0.5 ? band : 1.0;
    if (shape > 0.5) cover = disc;
    if (shape > 1.5) cover = min(disc, clamp((distance - 0.75) / width, 0.0, 1.0));
    if (shape > 2.5) cover = max(1.0 - distance, 0.0) * max(1.0 - distance, 0.0);
    if (shape > 3.5) cover = place.y < 0.0 ? min(disc, clamp((distance - 0.87) / width, 0.0, 1.0)) : 0.0;
    pixel = vec4(texel.rgb / max(texel.a, 1e-4) * tint.rgb, texel.a * tint.a * cover);
})";
}  // namespace

// One record takes 12 + 8 + 8 + 4 + 4 = 36 bytes, and a change to FlatVertex must be repeated
// here.
FlatPainter::FlatPainter()
    : shader_("flat", flatVertices, flatColors),
      buffer_({VertexInput::Float3, VertexInput::Float2, VertexInput::Float2, VertexInput::Float, VertexInput::Color})
{
}

bool FlatPainter::Gather(const Camera& camera)
{
    auto& place = camera.GetTransform();
    Eye eye{place.Position(), place.Right(), place.Up(), place.Forward()};
    order_.clear();
    // The distance is measured along the view direction, not as a straight line. It is negated for
    // sorting, so 10 comes before 3.
    for (auto* flat : Flat::Active())
        if (!flat->GetTransform().Rect() && camera.Sees(flat->GetObject()))  // on a canvas, a ParticleImage shows it
            order_.emplace_back(glm::dot(flat->GetTransform().Position() - eye.position, eye.forward), flat);
    // Those at the same distance, such as the parts of an effect, keep the order in which they were created.
    std::ranges::sort(order_, {}, [](auto& entry) { return std::pair(-entry.first, entry.second->InstanceId()); });
    // The quads refer to places in the atlas, so all are built within this call. Clearing inside
    // it keeps a repeated run from adding them twice.
    Glyphs::Current().Atlas().WithAllInPlace([&] {
        quads_.clear();
        for (auto& [distance, flat] : order_) flat->Draw(quads_, eye);
    });
    return !quads_.empty();
}

void FlatPainter::Draw(const Camera& camera)
{
    if (quads_.empty()) return;
    // Each array holds four vertices without gaps, so the list can be uploaded as a plain row of
    // FlatVertex records.
    buffer_.SetVertices<std::array<FlatVertex, 4>>(quads_);
    DrawState{.blend = Blend::Over, .testsDepth = true}.Apply();
    Glyphs::Current().Picture().Bind(0);
    shader_.Use();
    // The unit must be the one the atlas was bound to above.
    shader_.Set("glyphs", 0);
    shader_.Set("toClip", camera.ToClip());
    buffer_.DrawQuads(0, static_cast<int>(quads_.size()));
}

}  // namespace Engine
