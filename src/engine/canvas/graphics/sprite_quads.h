#pragma once
#include "engine/canvas/drawing/quad.h"
#include "engine/look/sprite.h"

namespace Engine {

// Draws a sprite as large as the area allows. Its upper parts sink so far into those that lie below them, as those of a pressed button do.
void AddSprite(const SpriteData& sprite, const Rect& area, Color color, float pixelsPerUnit, Quads& quads, float sinking = 0);

}  // namespace Engine
