#include "engine/canvas/graphics/image.h"

#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/text/fonts.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace Engine {

namespace {

Rect Filled(const Rect& area, FillMode mode, float share)
{
    constexpr float far = 1e5f;  // what stands out of the rectangle is kept on the other sides
    auto part = area.Grown(far);
    auto cut = far + (mode == FillMode::FromLeft || mode == FillMode::FromRight ? area.width : area.height) * (1 - share);
    if (share >= 1) return part;
    if (mode == FillMode::FromRight) part.x += cut;
    if (mode == FillMode::FromTop) part.y += cut;
    if (mode == FillMode::FromLeft || mode == FillMode::FromRight) part.width -= cut;
    else part.height -= cut;
    return part;
}

void Turn(std::span<Quad> quads, Vector2 middle, float degrees)
{
    float angle = glm::radians(degrees);
    Vector2 right(std::cos(angle), std::sin(angle)), up(-right.y, right.x);
    for (auto& quad : quads)
        for (auto& corner : quad) {
            auto from = Vector2(corner.position) - middle;
            corner.position = Vector3(middle + right * from.x + up * from.y, corner.position.z);
        }
}

}  // namespace

void Image::Draw(Quads& quads, float pixelsPerUnit)
{
    Quads whole;
    auto& drawn = fill == FillMode::Whole ? quads : whole;
    if (!sprite) drawn.push_back(ShapeQuad(GetRect().Area(), {color, color}));
    else if (!sprite.Data()->emoji.empty()) DrawEmoji(sprite.Data()->emoji, GetRect().Area(), drawn, pixelsPerUnit);
    else DrawLayers(*sprite.Data(), drawn, pixelsPerUnit);

    auto share = std::clamp(fillAmount, 0.0f, 1.0f);
    auto part = Filled(GetRect().Area(), fill, share);
    for (auto& quad : whole) {
        if (fill == FillMode::Round) AddSlice(quad, share, quads);
        else AddClipped(quad, part, quads);
    }
}

void Image::DrawLayers(const SpriteData& data, Quads& quads, float pixelsPerUnit) const
{
    auto area = GetRect().Area();
    float scale = 1;
    if (data.size.x > 0) {
        scale = std::max(std::min(area.width / data.size.x, area.height / data.size.y), 0.0f);
        auto size = data.size * scale, corner = area.Center() - size * 0.5f;
        area = {corner.x, corner.y, size.x, size.y};
    }
    float sinking = GetRect().Sinking();
    for (auto& layer : data.layers) {
        // A pressed surface sinks into what lies below it, while lower edges and shadows stay where they are.
        float bottom = layer.bottom > 0 ? std::max(layer.bottom * scale - sinking, 0.0f) : layer.bottom * scale;
        float inset = layer.inset * scale, left = inset + layer.left * scale, low = inset + bottom;
        Rect shape{area.x + left, area.y + low, area.width - left - inset - layer.right * scale,
                   area.height - low - inset - layer.top * scale - sinking};
        if (shape.width <= 0 || shape.height <= 0) continue;
        auto own = layer.color ? layer.color->WithAlpha(layer.color->a * color.a) : color;
        auto lower = layer.lowerColor ? layer.lowerColor->WithAlpha(layer.lowerColor->a * color.a) : own;
        auto quad = ShapeQuad(shape, {own, lower, layer.radius * scale, layer.thickness * scale, layer.softness * scale});
        auto first = quads.size();
        if (!layer.emoji.empty()) DrawEmoji(layer.emoji, shape, quads, pixelsPerUnit);
        else if (layer.rays > 0) AddRays(quad, layer.rays, quads);
        else quads.push_back(quad);
        if (layer.turn != 0) Turn(std::span(quads).subspan(first), shape.Center(), layer.turn);
    }
}

void Image::DrawEmoji(const std::string& emoji, const Rect& area, Quads& quads, float pixelsPerUnit) const
{
    const auto& font = Fonts::Installed().Emoji();
    auto shaped = Shape(PlainText(emoji, {}), font, font);
    if (shaped.paragraphs[0].runs.empty()) return;
    auto glyph = shaped.paragraphs[0].runs[0].glyphs[0].glyph;
    auto own = font.Area(glyph);
    float size = std::min(area.width / std::max(own.width, 0.1f), area.height / std::max(own.height, 0.1f));
    AddGlyph({&font, glyph, 0, size, area.Center() - own.Center() * size, 0, color}, pixelsPerUnit, quads);
}

}  // namespace Engine
