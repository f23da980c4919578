// A smooth path through points (a Catmull-Rom spline), travelled at constant speed.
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
    Vector3 OnSpline(float place) const;  // 1.5: halfway between the second and third point

    std::vector<Vector3> points_;
    std::vector<float> lengths_;  // length of the path up to each sample
    float samplesPerPiece_;
};

}  // namespace Engine
