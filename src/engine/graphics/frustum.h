// The space that a camera sees.
#pragma once
#include "engine/values/vector.h"

#include <glm/geometric.hpp>
#include <glm/matrix.hpp>

#include <algorithm>
#include <array>

namespace Engine {

class Frustum {
public:
    explicit Frustum(const Matrix4& worldToClip)
    {
        auto rows = glm::transpose(worldToClip);
        planes_ = {rows[3] + rows[0], rows[3] - rows[0], rows[3] + rows[1], rows[3] - rows[1], rows[3] + rows[2], rows[3] - rows[2]};
        for (auto& plane : planes_) plane /= glm::length(Vector3(plane));
    }
    // Whether any part of the sphere may be inside.
    bool Sees(Vector3 middle, float radius) const
    {
        return std::ranges::all_of(planes_, [&](auto& plane) { return glm::dot(Vector3(plane), middle) + plane.w > -radius; });
    }

private:
    std::array<Vector4, 6> planes_;  // facing inwards
};

}  // namespace Engine
