/*
 * Draws a force as an arrow that starts off its origin.
 */
#include "debug/drawing/debug_arrow.h"

#include "debug/drawing/overlay.h"
#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::DebugDrawing {

void DebugArrow::Draw(Engine::Vector3 force, Engine::Color color, Engine::Vector3 origin) const
{
    auto tail = origin + Normalized(force) * _originOffset;
    // By default, a force of 1 along x starts at (0.2, 2, 0) from the origin.
    tail.y += _heightRange.Evaluate(glm::length(force));
    DrawArrow(tail, tail + force * _length, color);
}

}  // namespace Tarnwick::Pellaro::DebugDrawing
