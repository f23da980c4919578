#pragma once
#include "engine/graphics/flat/flat_quads.h"
#include "engine/look/sprite.h"
#include "engine/text/text_layout.h"

namespace Engine {

// Adds the emoji of a sprite. Sprites made of drawn shapes appear on canvases only.
void AddEmoji(FlatQuads& quads, const Sprite& sprite, Vector3 middle, Vector3 right, Vector3 up, Color color);
// Adds a glyph of a text in the plane of `right` and `up`, each as long as one of the text's units.
void AddGlyph(FlatQuads& quads, const PlacedGlyph& glyph, Vector3 origin, Vector3 right, Vector3 up);

}  // namespace Engine
