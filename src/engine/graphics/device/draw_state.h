// How drawing treats what is already there. Set it whole before drawing, so that nobody depends on what others left.
#pragma once
#include "engine/values/color.h"
#include "engine/values/vector.h"

namespace Engine {

enum class Blend {
    None,
    Over,           // by its alpha
    Premultiplied,  // the same, for colors that are multiplied by their alpha already
    Add             // light
};
enum class Faces { Both, Front, Back };

struct DrawState {
    Blend blend = Blend::None;
    bool testsDepth = false;
    bool writesDepth = false;
    Faces faces = Faces::Both;

    void Apply() const;
};

// From the lower left corner of what is bound on, until something is bound again; it may be larger than that.
void SetDrawnArea(Vector2 size);
// Clears what is bound, color and depth, whatever the state.
void Clear(Color color);

}  // namespace Engine
