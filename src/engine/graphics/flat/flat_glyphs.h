#pragma once
#include "engine/graphics/flat/flat_quads.h"
#include "engine/look/sprite.h"
#include "engine/text/text_layout.h"

namespace Engine {

// The emoji of a sprite; sprites that are drawn shapes are for canvases only.
void AddEmoji(FlatQuads& quads, const Sprite& sprite, Vector3 middle, Vector3 right, Vector3 up, Color color);
// A glyph of a text that lies in the plane of `right` and `up`, which are one unit of it long.
void AddGlyph(FlatQuads& quads, const PlacedGlyph& glyph, Vector3 origin, Vector3 right, Vector3 up);

}  // namespace Engine
