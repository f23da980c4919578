// A smooth way through points (a Catmull-Rom spline), travelled at an even speed.
#pragma once
#include "engine/values/vector.h"

#include <vector>

namespace Engine {

class Path {
public:
    explicit Path(std::vector<Vector3> points, int samplesPerPiece = 10);  // at least one point

    float Length() const { return lengths_.back(); }
    Vector3 At(float share) const;  // 0: the first point, 1: the last

private:
    Vector3 OnSpline(float place) const;  // by the points' numbers

    std::vector<Vector3> points_;
    std::vector<float> lengths_;  // of the way up to each sample
    float samplesPerPiece_;
};

}  // namespace Engine
