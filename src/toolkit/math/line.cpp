/*
 * Builds lines from points and finds projections, distances and meeting points. Some methods take
 * a line as slope and intercept, which can't express a vertical one; others take points or a
 * direction and so handle every slope.
 */
#include "toolkit/math/line.h"

#include "engine/log/console.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <limits>

namespace Tarnwick::inline Utilities {
namespace Math {

Vector2 Line::GetLine(Vector2 point1, Vector2 point2)
{
    // The points need different x, as a vertical line would divide by 0.
    float slope = (point2.y - point1.y) / (point2.x - point1.x);
    return {slope, point1.y - point1.x * slope};
}

Vector2 Line::GetLinePerpendicularToLineGoingThroughPoint(Vector2 line, Vector2 point)
{
    // A horizontal line has slope 0 and so no perpendicular in this form.
    float slope = -1 / line.x;
    return {slope, point.y - slope * point.x};
}

Vector2 Line::GetProjectionPointOnLine(Vector2 point, Vector2 line)
{
    // The divisor is at least 1. For the point (0, 2) and the line y = x this gives x = 2 / 2 = 1,
    // so (1, 1).
    float x = (point.x + (point.y - line.y) * line.x) / (line.x * line.x + 1);
    return {x, line.x * x + line.y};
}

// Line and point are both Vector2 and swap places in the inner call, so the compiler won't notice
// a mix-up.
float Line::GetDistanceFromLineToPoint(Vector2 line, Vector2 point) { return glm::length(GetVectorBetweenPointAndLine(point, line)); }

std::optional<Vector2> Line::GetLinesIntersectionPoint(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
{
    auto a = a2 - a1, b = b2 - b1;
    float divisor = a.y * b.x - a.x * b.y;
    // Also 0 when both lines coincide or when one is given by two equal points.
    if (divisor == 0) return std::nullopt;
    return b1 + b * ((a.y * (a1.x - b1.x) - a.x * (a1.y - b1.y)) / divisor);
}

Vector2 Line::GetIntersectionPointForTwoLines(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
{
    if (auto point = GetLinesIntersectionPoint(a1, a2, b1, b2)) return *point;
    Engine::Console::Warning("Trying to get intersection point for parallel lines.");
    return Vector2(std::numeric_limits<float>::infinity());
}

bool Line::PointIsInGivenDirection(Vector2 point, const PositionWithDirection& direction)
{
    return glm::dot(point - direction.start, direction.direction) >= 0;
}

std::optional<Vector2> Line::GetPointClosestToLineInDirection(std::span<const Vector2> points, const PositionWithDirection& line)
{
    auto distance = [&](Vector2 point) {
        auto away = point - line.start;
        // This is the distance times the direction's length. That factor is the same for every
        // point, so the direction needn't have length 1. Points behind the start count too.
        return std::abs(away.x * line.direction.y - away.y * line.direction.x);
    };
    auto closest = std::ranges::min_element(points, {}, distance);
    return closest == points.end() ? std::nullopt : std::optional(*closest);
}

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
