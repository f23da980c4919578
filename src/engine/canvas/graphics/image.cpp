/*
 * Draws the sprite or plain rectangle at full size and then cuts it to the filled share, so a
 * partial fill crops it instead of squeezing it.
 */
#include "engine/canvas/graphics/image.h"

#include "engine/canvas/graphics/sprite_quads.h"

#include <algorithm>

namespace Engine {

namespace {

Rect Filled(const Rect& area, FillMode mode, float share)
{
    constexpr float far = 1e5f;  // what extends beyond the rectangle is kept on the other sides
    auto part = area.Grown(far);
    // From the left at 0.3, an area from 0 to 100 has a cut of far + 70, so the part ends at 100 +
    // far - (far + 70) = 30.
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
    if (fill != FillMode::Whole && fillAmount <= 0) return;
    Quads whole;
    // `whole` stays empty in Whole mode, so the loop below adds nothing then.
    auto& drawn = fill == FillMode::Whole ? quads : whole;
    if (!sprite) drawn.push_back(ShapeQuad(GetRect().Area(), {color, color}));
    else AddSprite(*sprite.Data(), GetRect().Area(), color, pixelsPerUnit, drawn, GetRect().Sinking());

    auto share = std::clamp(fillAmount, 0.0f, 1.0f);
    auto part = Filled(GetRect().Area(), fill, share);
    for (auto& quad : whole) {
        if (fill == FillMode::Round) AddSlice(quad, share, quads);
        else AddClipped(quad, part, quads);
    }
}

}  // namespace Engine
