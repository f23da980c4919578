/*
 * Turns a sprite into quads and appends them to the caller's list, layer by layer, so the order of
 * the layers is the order of the quads. A sprite that is itself an emoji becomes one glyph, and
 * its layers are ignored. Otherwise the sprite is fitted into the area, and each layer becomes a
 * shape, an emoji or a set of rays within it. A layer's turn is applied last, to just the quads
 * which that layer added.
 */
#include "engine/canvas/graphics/sprite_quads.h"

#include "engine/canvas/graphics/glyph_quads.h"
#include "engine/graphics/glyphs.h"
#include "engine/text/fonts.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace Engine {

namespace {

void AddEmoji(const std::string& emoji, const Rect& area, Color color, float pixelsPerUnit, Quads& quads)
{
    const auto& font = Fonts::Installed().Emoji();
    auto glyph = Glyphs::Current().FindEmoji(emoji);
    if (!glyph) return;
    auto own = font.Area(*glyph);
    // The smaller ratio makes the whole glyph fit; the lower limit of 0.1 prevents a division by
    // zero for an empty glyph.
    float size = std::min(area.width / std::max(own.width, 0.1f), area.height / std::max(own.height, 0.1f));
    AddGlyph({&font, *glyph, 0, size, area.Center() - own.Center() * size, 0, color}, pixelsPerUnit, quads);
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

void AddSprite(const SpriteData& sprite, const Rect& area, Color color, float pixelsPerUnit, Quads& quads, float sinking)
{
    if (!sprite.emoji.empty()) return AddEmoji(sprite.emoji, area, color, pixelsPerUnit, quads);
    auto whole = area;
    float scale = 1;
    if (sprite.size.x > 0) {
        // A sprite of 100 x 50 in an area of 200 x 200 gets scale 2 and is centered as 200 x 100.
        // Without a size of its own, it fills the area, and its measures count unscaled.
        scale = std::max(std::min(area.width / sprite.size.x, area.height / sprite.size.y), 0.0f);
        auto size = sprite.size * scale, corner = area.Center() - size * 0.5f;
        whole = {corner.x, corner.y, size.x, size.y};
    }
    for (auto& layer : sprite.layers) {
        // A pressed surface sinks into what lies below it, while lower edges and shadows stay where they are.
        float bottom = layer.bottom > 0 ? std::max(layer.bottom * scale - sinking, 0.0f) : layer.bottom * scale;
        float inset = layer.inset * scale, left = inset + layer.left * scale, low = inset + bottom;
        // The upper edge drops by the full `sinking`. With scale 1, bottom 8 and sinking 5, the
        // lower edge drops from 8 to 3, so the shape moves but keeps its height; with sinking 10
        // it stops at 0 and the shape gets 2 lower.
        Rect shape{whole.x + left, whole.y + low, whole.width - left - inset - layer.right * scale,
                   whole.height - low - inset - layer.top * scale - sinking};
        if (shape.width <= 0 || shape.height <= 0) continue;
        auto own = layer.color ? layer.color->WithAlpha(layer.color->a * color.a) : color;
        auto lower = layer.lowerColor ? layer.lowerColor->WithAlpha(layer.lowerColor->a * color.a) : own;
        auto quad = ShapeQuad(shape, {own, lower, layer.radius * scale, layer.thickness * scale, layer.softness * scale});
        // An emoji or rays needn't add exactly one quad, so the start is remembered as an index,
        // which stays valid when the vector grows.
        auto first = quads.size();
        if (!layer.emoji.empty()) AddEmoji(layer.emoji, shape, color, pixelsPerUnit, quads);
        else if (layer.rays > 0) AddRays(quad, layer.rays, quads, 1 / pixelsPerUnit);
        else quads.push_back(quad);
        if (layer.turn != 0) Turn(std::span(quads).subspan(first), shape.Center(), layer.turn);
    }
}

}  // namespace Engine
