// Shows a sprite in its rectangle, whole or partly filled; without a sprite, a plain rectangle in its color.
#pragma once
#include "engine/canvas/graphics/graphic.h"
#include "engine/look/sprite.h"

namespace Engine {

enum class FillMode { Whole, FromLeft, FromRight, FromBottom, FromTop, Round };  // round: clockwise from the top
ENUMERATORS(FillMode, Whole, FromLeft, FromRight, FromBottom, FromTop, Round)

class Image : public Graphic {
public:
    const Sprite& GetSprite() const { return sprite; }
    void SetSprite(Sprite value) { Set(sprite, std::move(value)); }
    float FillAmount() const { return fillAmount; }
    void SetFillAmount(float share) { Set(fillAmount, share); }

protected:
    void Draw(Quads& quads, float pixelsPerUnit) override;

private:
    Sprite sprite;
    FillMode fill = FillMode::Whole;
    float fillAmount = 1;

public:
    FIELDS_OF(Graphic, Image, sprite, fill, fillAmount)
};

}  // namespace Engine
