// Base of everything flat in the world: texts, sprites, lines, trails and particles. They are drawn after the solids, the farthest first.
#pragma once
#include "engine/graphics/flat/flat_quads.h"
#include "engine/graphics/listed.h"

namespace Engine {

class Flat : public Listed<Flat> {
public:
    virtual void Draw(FlatQuads& quads, const Eye& eye) = 0;
};

}  // namespace Engine
