#pragma once
#include "toolkit/debug/gizmos.h"
#include "toolkit/math/ranges.h"

namespace Tarnwick::Pellaro::DebugDrawing {

// How forces are drawn. A stronger one is a longer arrow, which stands higher over the ground.
struct DebugArrow {
    float _originOffset = 0.2f;
    FloatRange _heightRange{0.2f, 2};  // of a force of 0 and of one of 1

    void Draw(Gizmos& gizmos, Engine::Vector3 force, Engine::Color color, Engine::Vector3 origin) const;
    FIELDS(DebugArrow, _originOffset, _heightRange)
};

}  // namespace Tarnwick::Pellaro::DebugDrawing
