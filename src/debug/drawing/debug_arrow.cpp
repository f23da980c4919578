#include "debug/drawing/debug_arrow.h"

#include "toolkit/math/vectors.h"

#include <glm/geometric.hpp>

namespace Tarnwick::Pellaro::DebugDrawing {

void DebugArrow::Draw(Gizmos& gizmos, Engine::Vector3 force, Engine::Color color, Engine::Vector3 origin) const
{
    auto direction = DirectionTo(Engine::Vector3(0), force);
    auto tail = origin + direction * _originOffset + Engine::Vector3(0, _heightRange.Evaluate(glm::length(force)), 0);
    auto head = tail + force;
    auto back = direction * 0.2f, side = PerpendicularRight(direction) * 0.12f;
    gizmos.SetColor(color);
    gizmos.DrawLine(tail, head);
    gizmos.DrawLine(head, head - back + side);
    gizmos.DrawLine(head, head - back - side);
}

}  // namespace Tarnwick::Pellaro::DebugDrawing
