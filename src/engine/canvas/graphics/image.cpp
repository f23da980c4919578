#include "engine/canvas/graphics/image.h"

#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/text/fonts.h"

#include <algorithm>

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

}  // namespace

void Image::Draw(Quads& quads, float pixelsPerUnit)
{
    Quads whole;
    auto& drawn = fill == FillMode::Whole ? quads : whole;
    if (!sprite) drawn.push_back(ShapeQuad(GetRect().Area(), {color, color}));
    else if (!sprite.Data()->emoji.empty()) DrawEmoji(sprite.Data()->emoji, drawn, pixelsPerUnit);
    else DrawLayers(*sprite.Data(), drawn);

    auto share = std::clamp(fillAmount, 0.0f, 1.0f);
    auto part = Filled(GetRect().Area(), fill, share);
    for (auto& quad : whole) {
        if (fill == FillMode::Round) AddSlice(quad, share, quads);
        else AddClipped(quad, part, quads);
    }
}

void Image::DrawLayers(const SpriteData& data, Quads& quads) const
{
    auto area = GetRect().Area();
    float sinking = GetRect().Sinking();
    for (auto& layer : data.layers) {
        // A pressed surface sinks into what lies below it, while lower edges and shadows stay where they are.
        float bottom = layer.bottom > 0 ? std::max(layer.bottom - sinking, 0.0f) : layer.bottom;
        float left = layer.inset + layer.left, low = layer.inset + bottom;
        Rect shape{area.x + left, area.y + low, area.width - left - layer.inset - layer.right,
                   area.height - low - layer.inset - layer.top - sinking};
        if (shape.width <= 0 || shape.height <= 0) continue;
        auto own = layer.color ? layer.color->WithAlpha(layer.color->a * color.a) : color;
        auto lower = layer.lowerColor ? layer.lowerColor->WithAlpha(layer.lowerColor->a * color.a) : own;
        quads.push_back(ShapeQuad(shape, {own, lower, layer.radius, layer.thickness}));
    }
}

void Image::DrawEmoji(const std::string& emoji, Quads& quads, float pixelsPerUnit) const
{
    const auto& font = Fonts::Installed().Emoji();
    auto shaped = Shape(PlainText(emoji, {}), font, font);
    if (shaped.paragraphs[0].runs.empty()) return;
    auto glyph = shaped.paragraphs[0].runs[0].glyphs[0].glyph;
    auto area = GetRect().Area(), own = font.Area(glyph);
    float size = std::min(area.width / std::max(own.width, 0.1f), area.height / std::max(own.height, 0.1f));
    AddGlyph({&font, glyph, 0, size, area.Center() - own.Center() * size, 0, color}, pixelsPerUnit, quads);
}

}  // namespace Engine
