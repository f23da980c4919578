#pragma once
#include "engine/canvas/drawing/quad.h"
#include "engine/look/sprite.h"

namespace Engine {

// Adds a sprite as large as the area allows. Its upper layers sink by `sinking` into those below, as on a pressed button.
void AddSprite(const SpriteData& sprite, const Rect& area, Color color, float pixelsPerUnit, Quads& quads, float sinking = 0);

}  // namespace Engine
