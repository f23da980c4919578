// Infinite lines on a plane: x holds the slope a and y the intercept b of y = a * x + b.
#pragma once
#include "engine/values/vector.h"

#include <optional>
#include <span>

namespace Tarnwick::inline Utilities {
namespace Math {

using Engine::Vector2;

struct PositionWithDirection {
    Vector2 start{0};
    Vector2 direction{0};
};

struct Line {
    static Vector2 GetLine(Vector2 point1, Vector2 point2);
    static Vector2 GetLinePerpendicularToLineGoingThroughPoint(Vector2 line, Vector2 point);
    static Vector2 GetProjectionPointOnLine(Vector2 point, Vector2 line);
    static Vector2 GetVectorBetweenPointAndLine(Vector2 point, Vector2 line) { return GetProjectionPointOnLine(point, line) - point; }
    static float GetDistanceFromLineToPoint(Vector2 line, Vector2 point);

    // Where the line through a1 and a2 meets that through b1 and b2. Empty if they are parallel.
    static std::optional<Vector2> GetLinesIntersectionPoint(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2);
    // The same, but logs a warning and returns infinity if they are parallel.
    static Vector2 GetIntersectionPointForTwoLines(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2);

    static bool PointIsInGivenDirection(Vector2 point, const PositionWithDirection& direction);
    static std::optional<Vector2> GetPointClosestToLineInDirection(std::span<const Vector2> points, const PositionWithDirection& line);
};

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
