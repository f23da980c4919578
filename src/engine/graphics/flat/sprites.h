#pragma once
#include "engine/graphics/flat/flat.h"
#include "engine/look/sprite.h"
#include "engine/text/text_layout.h"

namespace Engine {

// A shape or an emoji in the world.
class SpriteRenderer final : public Flat {
public:
    Sprite sprite;  // if empty, the shape is shown
    FlatShape shape = FlatShape::Disc;
    Color color;
    Vector2 size{1};             // in its object's space
    bool facesCamera = true;     // if false, it turns with its object
    bool isNeverHidden = false;  // visible through whatever is in front of it
    FIELDS(SpriteRenderer, sprite, shape, color, size, facesCamera, isNeverHidden)

    void Draw(FlatQuads& quads, const Eye& eye) override;
};

// A text in the world.
class WorldText final : public Flat {
public:
    std::string text;
    std::string font = "Title";
    float size = 0.5f;  // height of its lines, in its object's space
    Color color;
    bool facesCamera = true;
    FIELDS(WorldText, text, font, size, color, facesCamera)

    void Draw(FlatQuads& quads, const Eye& eye) override;

private:
    PlacedText placed_;
    std::string placedText_;
};

}  // namespace Engine
