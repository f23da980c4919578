// How drawing treats what is already there. Apply a complete state before drawing, so that nothing depends on earlier ones.
#pragma once
#include "engine/values/color.h"
#include "engine/values/vector.h"

namespace Engine {

enum class Blend {
    None,
    Over,           // blended by its alpha
    Premultiplied,  // the same, for colors already multiplied by their alpha
    Add             // adds up like light
};
enum class Faces { Both, Front, Back };

struct DrawState {
    Blend blend = Blend::None;
    bool testsDepth = false;
    bool writesDepth = false;
    Faces faces = Faces::Both;

    void Apply() const;
};

// The area starts at the lower left corner of the bound target, may be larger than it, and applies until the next one is bound.
void SetDrawnArea(Vector2 size);
// Clears the color and depth of the bound target, whatever the DrawState.
void Clear(Color color);

}  // namespace Engine
