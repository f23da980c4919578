#pragma once
#include "engine/values/color.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::DebugDrawing {

// How forces are drawn: the stronger a force, the longer its arrow and the higher above the ground.
struct DebugArrow {
    float _originOffset = 0.2f;
    FloatRange _heightRange{0.2f, 2};  // of a force of 0 and of one of 1
    float _length = 1;                 // of a force of 1, in metres

    void Draw(Engine::Vector3 force, Engine::Color color, Engine::Vector3 origin) const;
    FIELDS(DebugArrow, _originOffset, _heightRange, _length)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
