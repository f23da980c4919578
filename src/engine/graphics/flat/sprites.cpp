/*
 * Draws single shapes, emoji and texts that stand in the world. Both Draw methods take their axes
 * from AxesOf, either the camera's or the object's own, and scale them to the wanted size before
 * they add quads.
 */
#include "engine/graphics/flat/sprites.h"

#include "engine/graphics/flat/flat_glyphs.h"
#include "engine/objects/object.h"
#include "engine/text/fonts.h"

namespace Engine {

namespace {
struct Axes {
    Vector3 right, up;
};
Axes AxesOf(const Transform& place, bool facesCamera, const Eye& eye)
{
    auto scale = place.WorldScale();
    // The object's scale applies even if the camera gives the directions; only the rotation is
    // replaced.
    return {(facesCamera ? eye.right : place.Right()) * scale.x, (facesCamera ? eye.up : place.Up()) * scale.y};
}
}  // namespace

void SpriteRenderer::Draw(FlatQuads& quads, const Eye& eye)
{
    auto [right, up] = AxesOf(GetTransform(), facesCamera, eye);
    auto middle = GetTransform().Position();
    if (isNeverHidden) {  // much nearer to the camera and as much smaller, it looks the same
        constexpr float nearness = 0.2f;
        // At a distance of 10 it is drawn at 2 and a fifth as large, so perspective gives it the
        // same outline. Position and axes must shrink by the same factor.
        middle = glm::mix(eye.position, middle, nearness);
        right *= nearness;
        up *= nearness;
    }
    if (sprite) AddEmoji(quads, sprite, middle, right * size.x / 2.0f, up * size.y / 2.0f, color);
    else AddShape(quads, shape, middle, right * size.x / 2.0f, up * size.y / 2.0f, color);
}

void WorldText::Draw(FlatQuads& quads, const Eye& eye)
{
    // Shaping is repeated only when the text changes. An empty text equals the initial placedText_
    // and leaves no glyphs to draw.
    if (text != placedText_) {
        auto& fonts = Fonts::Installed();
        TextArrangement arrangement;
        arrangement.wraps = false;
        placed_ = Arrange(Shape(PlainText(text, {1, {}, false}), fonts.Find(font), fonts.Find("Bold")), arrangement, {});
        placedText_ = text;
    }
    auto [right, up] = AxesOf(GetTransform(), facesCamera, eye);
    // A copy, so that the color is set anew in each frame and the stored layout stays as it was.
    for (auto glyph : placed_.glyphs) {
        glyph.color = color;
        AddGlyph(quads, glyph, GetTransform().Position(), right * size, up * size);
    }
}

}  // namespace Engine
