#pragma once
#include "engine/canvas/drawing/quad.h"
#include "engine/text/text_layout.h"

namespace Engine {

// Colored glyphs take only the alpha of their text's color.
void AddGlyph(const PlacedGlyph& glyph, float pixelsPerUnit, Quads& quads);
// Adds the glyph's shape in one color, `distance` below it and thickened by the outline.
void AddGlyphShadow(const PlacedGlyph& glyph, float distance, Color color, float pixelsPerUnit, Quads& quads, float outline = 0);

}  // namespace Engine
