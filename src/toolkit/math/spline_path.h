// A path through points, followed from 0 to 1 at a constant speed.
#pragma once
#include "toolkit/math/spline_2d.h"

namespace Tarnwick::inline Utilities {
namespace Math {

class SplinePath {
public:
    explicit SplinePath(std::vector<Engine::Vector2> points) : spline_(std::move(points)) {}
    float Length() const { return spline_.Length(); }
    Engine::Vector2 GetPositionOnPath(float normalizedDistance) const { return spline_.InterpolateDistance(Length() * normalizedDistance); }

private:
    Spline2D spline_;
};

}  // namespace Math
}  // namespace Tarnwick::inline Utilities
